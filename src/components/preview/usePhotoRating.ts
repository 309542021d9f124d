import { reactive, ref, watch } from 'vue'
import { $http } from '@/core/http'
import type { ImageComment } from '@/core/records'

export type Mark = 'top' | 'stepOn'

const unrated: ImageComment = { topCount: 0, stepOnCount: 0, top: false, stepOn: false }

export type PhotoRating = ReturnType<typeof usePhotoRating>

/** The marks of one photo after the other. What arrives for a photo that is no longer shown is dropped. */
export function usePhotoRating(imageId: () => string | undefined, album: { prjId: string; prjType: number }) {
  const rating = ref(unrated)
  const isSending = ref(false)

  async function load(id: string) {
    const { data } = await $http.post<ImageComment | undefined>({
      method: 'api/Project/Get_Image_Comment',
      data: { imageId: id },
    })
    if (id === imageId()) rating.value = data ?? unrated
  }

  watch(
    imageId,
    (id) => {
      rating.value = unrated
      if (id) void load(id)
    },
    { immediate: true },
  )

  /** Sets the user's own mark, or takes it back. */
  async function rate(mark: Mark, content = '') {
    const id = imageId()
    if (!id || isSending.value) return
    isSending.value = true
    try {
      await $http.post({
        method: 'api/Project/Add_Image_Comment',
        data: {
          content,
          imageId: id,
          isCancel: rating.value[mark],
          source: 1,
          opType: mark === 'top' ? 1 : 0,
          ...album,
        },
      })
      if (id === imageId()) await load(id)
    } finally {
      isSending.value = false
    }
  }

  return reactive({ rating, isSending, rate })
}
