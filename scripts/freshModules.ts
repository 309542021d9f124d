import { vi } from 'vitest'

// Files of tests share their processes, but not their modules: some replace what theirs import.
vi.resetModules()
