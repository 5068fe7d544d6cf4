import { computed, reactive, ref, toRef } from 'vue'
import { coloursOf, THEME_PRESETS, themeOf, type ColourPair, type Theme } from '@/records'
import { useDraft, useUnsaved } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import { useUploadedPictures } from './uploadedPictures'

/** What a preview shows; where something is missing, the application's own look holds. */
export interface Look extends Readonly<Partial<ColourPair>> {
  logoImgId?: string
  headerDegraded?: boolean
}

/** The look that a professional is trying out. Nothing of it is stored until he saves. */
export interface WorkingLook extends Look {
  theme: Theme | undefined
  priColor?: string
  secColor?: string
  /** He has picked white as the main colour, and got its substitute. */
  isWhiteReplaced: boolean
}

/** What a form keeps of it. Both colours are one text, as half of one pair and half of another don't go together. */
export interface LookForm {
  colours: string
  headerDegraded: boolean
}

export function storedLook(): Look {
  const { personalData } = caller().professional ?? {}
  return {
    ...coloursOf(personalData ?? {}),
    logoImgId: personalData?.images?.logoId,
    headerDegraded: personalData?.headerDegraded,
  }
}

const written = ({ priColor, secColor }: ColourPair) => `${priColor} ${secColor}`

/** Who has no colours yet is offered the first preset, unless he `mayStayPlain`. */
export function lookFormOf({ mayStayPlain = false } = {}): LookForm {
  const { priColor, secColor, headerDegraded = false } = storedLook()
  if (priColor && secColor) return { colours: written({ priColor, secColor }), headerDegraded }
  return { colours: mayStayPlain ? '' : written(THEME_PRESETS['1']), headerDegraded }
}

export function useWorkingLook(form: LookForm): WorkingLook {
  const pair = computed((): ColourPair | undefined => {
    const [priColor, secColor] = form.colours.split(' ')
    return priColor && secColor ? { priColor, secColor } : undefined
  })
  const choose = (colours: Partial<ColourPair>) =>
    (form.colours = written({ ...THEME_PRESETS['1'], ...pair.value, ...colours }))
  /** He mixes his own, also while they happen to be a preset's. */
  const isOwn = ref(false)
  /** They are there again when he comes back from a preset. */
  let own = pair.value

  function chooseTheme(theme: Theme | undefined) {
    if (look.theme === 'custom') own = pair.value
    isOwn.value = theme === 'custom'
    if (theme) choose(theme === 'custom' ? { ...own } : THEME_PRESETS[theme])
  }

  const uploaded = useUploadedPictures()
  const look: WorkingLook = reactive({
    theme: computed({
      get: () => (isOwn.value ? 'custom' : pair.value && themeOf(pair.value)),
      set: chooseTheme,
    }),
    priColor: computed({ get: () => pair.value?.priColor, set: (priColor) => choose({ priColor }) }),
    secColor: computed({ get: () => pair.value?.secColor, set: (secColor) => choose({ secColor }) }),
    headerDegraded: toRef(form, 'headerDegraded'),
    logoImgId: computed({
      get: () => uploaded.logo ?? storedLook().logoImgId,
      set: (fileId) => (uploaded.logo = fileId),
    }),
    isWhiteReplaced: false,
  })
  return look
}

/** For whoever has an account: it follows the stored look in what he leaves as it is. */
export function useLookDraft(): WorkingLook {
  const look = useWorkingLook(useDraft(() => lookFormOf({ mayStayPlain: true })).value)
  // The logo waits beside the draft.
  useUnsaved(() => look.logoImgId !== storedLook().logoImgId)
  return look
}

export function themeName(theme: Theme | undefined): string {
  return t(`look.themes.${theme ?? 'plain'}`)
}
