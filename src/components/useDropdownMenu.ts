import type { DropdownMenuInstance } from 'vant'
import { computed, toValue, useTemplateRef } from 'vue'
import { closeOnBack } from '@/core/closeOnBack'

/** The dropdown menu that the template refers to by this name; the phone's back key closes it. */
export function useDropdownMenu(name: string) {
  const menu = useTemplateRef<DropdownMenuInstance>(name)
  // Vant hands out the ref itself here, whatever its types say.
  const isOpen = computed(() => !!toValue(menu.value?.opened))
  const close = () => menu.value!.close()
  closeOnBack(() => isOpen.value, close)
  return { isOpen, close }
}
