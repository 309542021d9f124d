import { debounce } from './debounce'
import { showToast } from '@/phone/notices'
import { inTurn } from './inTurn'
import { useRecord } from './useRecord'

interface Calls<Settings> {
  load: () => Promise<Settings>
  /** Adds the settings as long as they have no id. */
  save: (settings: Settings) => Promise<unknown>
}

/** Settings that are saved as soon as they are changed. What can't be saved goes back to what the server has. */
export function useSettings<Settings extends object>(
  idField: keyof Settings,
  { load, save }: Calls<Settings>,
) {
  /** What the server has; the page shows what the user has chosen. */
  let stored: Settings
  const loadStored = async () => (stored = await load())
  const record = useRecord<Settings>(loadStored)

  async function saveChosen() {
    const chosen = record.data!
    const { [idField]: id } = stored
    try {
      await save({ ...chosen, [idField]: id })
      stored = { ...chosen, [idField]: id }
      // The next change is one to the new record.
      if (!id) await loadStored()
    } catch (error) {
      // A later choice is about to be sent, with this one.
      if (record.data === chosen) record.data = stored
      throw error
    }
    showToast('修改成功')
  }
  const saveSoon = debounce(inTurn(saveChosen))

  function change(fields: Partial<Settings>) {
    record.data = { ...record.data!, ...fields }
    saveSoon()
  }

  return { record, change }
}
