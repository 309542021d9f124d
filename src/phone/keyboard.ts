import { ref } from 'vue'

/** How much of the window the soft keyboard covers, in px; 0 where the window itself gets smaller. */
export const keyboardHeight = ref(0)

const view = window.visualViewport!
function measure() {
  keyboardHeight.value = Math.max(0, Math.round(innerHeight - view.height - view.offsetTop))
}
view.addEventListener('resize', measure)
view.addEventListener('scroll', measure)
