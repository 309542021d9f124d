import { Field } from 'vant'
import { h, ref } from 'vue'
import { showQuestion, showToast } from '@/phone/notices'
import { currentPage } from '@/phone/pages'
import 'vant/es/field/style/index'

interface TextQuestion {
  title: string
  placeholder: string
  /** The id of the record that it is about, on pages that show several. */
  about?: string
  value?: string
  maxlength?: number
  confirmText?: string
}

/** What was typed, but not used, by its page and question: the user was called away, or a call has failed. */
const unused = new Map<string, string>()

/** Asks for a text, which can't be empty, and uses it. Until that succeeds, the same question starts with what was typed. */
export async function askText(
  { title, placeholder, about, value = '', maxlength = 30, confirmText = '完成' }: TextQuestion,
  use: (text: string) => unknown,
) {
  const question = [currentPage()?.address, about, title, placeholder].join()
  const text = ref(unused.get(question) ?? value)
  const field = () =>
    h(Field, {
      modelValue: text.value,
      'onUpdate:modelValue': (typed: string) => (text.value = typed),
      placeholder,
      maxlength,
      autofocus: true,
      clearable: true,
      // On white it would pass for a text to read.
      style: { padding: '10px 12px', borderRadius: '8px', background: 'var(--van-background)' },
    })
  const isFilled = (action: string) => {
    if (action !== 'confirm' || text.value.trim()) return true
    showToast(placeholder)
    return false
  }
  const isAnswered = await showQuestion({
    title,
    message: field,
    confirmButtonText: confirmText,
    beforeClose: isFilled,
  })
  unused.set(question, text.value)
  if (isAnswered) await use(text.value.trim())
  // The phone's back key cancels nothing.
  if (isAnswered !== undefined) unused.delete(question)
}
