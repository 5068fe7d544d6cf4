import { t } from '@/shell/language'

export interface TextLimits {
  minlength?: number | string
  /** The browser stops typing at this length. A counter appears from 80% of it. */
  maxlength?: number | string
  /** Shows the counter from the start. */
  counter?: boolean
}

/** Checks a text for its `FieldFrame`: whether it is empty, its error message, and the text of the counter. */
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
