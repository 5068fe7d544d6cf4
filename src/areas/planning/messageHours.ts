/** A scheduled message goes out on the hour. */
export const messageHours = Array.from({ length: 24 }, (_, hour) => {
  const time = `${String(hour).padStart(2, '0')}:00`
  return { value: time, label: time }
})
