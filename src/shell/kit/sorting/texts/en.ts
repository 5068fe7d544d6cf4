/**
 * Supplies the English wording for sorting and the shape that the other languages are typed by, so
 * a key changed here affects them too.
 */
export default {
  kit: {
    sorting: {
      HANDLE: 'Move __name__',
      KEYS: 'Drag it, or press the up and down arrow keys.',
      KEYS_IN_GROUP:
        'Drag it, or press the arrow keys: up and down within the list, left and right to another.',
      MOVED: '__name__ is now number __place__ of __count__.',
      MOVED_TO: '__name__ is now in __list__, number __place__ of __count__.',
      STAYS: '__name__ can’t go further that way.',
    },
  },
}
