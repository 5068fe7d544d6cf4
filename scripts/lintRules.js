/** Forbids reading the machine's time, which ignores a moved clock and the time for which a job was planned. */
const oneClock = {
  create(context) {
    const report = (node) =>
      context.report({
        node,
        message: "Take `now` from the context; in the browser, `now()` of '@/shell/clock'.",
      })
    return {
      'NewExpression[callee.name="Date"][arguments.length=0]': report,
      'CallExpression[callee.name="dayjs"][arguments.length=0]': report,
      'MemberExpression[object.name="Date"][property.name="now"]': report,
    }
  },
}

export default { meta: { name: 'quelvo' }, rules: { 'one-clock': oneClock } }
