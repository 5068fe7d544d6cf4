export const longestNickname = 24

/** The client's nickname or, without one, the first name and the initial of the surname. */
export function nicknameOf({
  name,
  surname,
  nickName,
}: Record<'name' | 'surname' | 'nickName', string>): string {
  if (nickName.trim()) return nickName
  const [initial] = surname.trim()
  const ending = initial ? ` ${initial.toUpperCase()}.` : ''
  return name.trim().slice(0, longestNickname - ending.length) + ending
}
