export default { createEventFlow: { BUSSY: 'Busy' } }
