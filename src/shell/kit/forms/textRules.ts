import { t } from '@/shell/language'

export interface TextLimits {
  minlength?: number | string
  /** Nothing more can be typed; a counter appears as the end comes near. */
  maxlength?: number | string
  /** Shows the counter from the start. */
  counter?: boolean
}

/** What the frame of a field has to know about its text. */
export function judgeText(typed: string | undefined, { minlength = 0, maxlength, counter }: TextLimits) {
  const text = typed ?? ''
  const most = Number(maxlength ?? Infinity)
  const tooShort = text && text.length < Number(minlength) && t('kit.form.TOO_SHORT', { least: minlength })
  const tooLong = text.length > most && t('kit.form.TOO_LONG', { most })
  return {
    empty: !text.trim(),
    problem: tooShort || tooLong || '',
    count: maxlength && (counter || text.length >= most * 0.8) ? `${text.length}/${most}` : undefined,
  }
}
