export default {
  clients: {
    clientside: {
      evolution: {
        EVOLUTIONAMES: {
          nfdskjnfds83: 'Weight',
        },
      },
    },
  },
}
