/*
 * Lets staff read their team's session types, and lets the team leader search, add and recolour
 * them. Reading and adding both start from typesOf, so removed types are neither sent nor counted.
 * A colour is stored as a class, whether it arrives as one or as a number.
 */
import { refuse } from '@/records'
import {
  colourClass,
  colourClasses,
  colourNumbers,
  isTypeNameTaken,
  longestTypeName,
  typeLanguageOf,
  type SessionType,
} from '@/records/agenda'
import { perLanguage } from '@/records/library'
import { matching, searchText, staff, teamLeader } from '@backend/access'
import { is, method, publication } from '@backend/engine'
import { teamSessionType, typesOf } from './shapes'

const mostTypes = 500

export const sessionTypes = {
  getAllSessionTypes: publication({
    who: staff,
    args: [is.ignored<boolean>()],
    run: ({ team }) => [{ from: 'SessionTypes', where: typesOf(team) }],
  }),

  getAllSessionTypesProfessional: publication({
    who: teamLeader,
    args: [
      is.object({
        _str: searchText,
        _toSkip: is.whole(),
        _limit: is.whole(),
        _refresh: is.ignored<boolean>(),
      }),
    ],
    run({ team, professional }, { _str, _toSkip, _limit }) {
      // The search covers the name in the caller's language and the default name, so a type that
      // lacks a translation can still be found.
      const language = typeLanguageOf(professional)
      return [
        {
          from: 'SessionTypes',
          where: { ...typesOf(team), $and: matching(_str, [`name.${language}`, 'name.default']) },
          sort: { createdAt: -1 },
          skip: _toSkip,
          limit: Math.min(_limit, mostTypes),
          count: 'sessionTypesAllCount',
        },
      ]
    },
  }),

  addSessionType: method({
    who: teamLeader,
    args: [
      is.object({
        name: is.object({ default: is.filled(longestTypeName) }),
        color: is.oneOf(colourClasses),
        owner: is.ignored(),
        team: is.ignored(),
        createdAt: is.ignored<Date>(),
        updatedAt: is.ignored<Date>(),
        removed: is.ignored<boolean>(),
      }),
    ],
    // Returns the whole record, so that the caller learns the new id.
    run({ store, team, professional, now, newId }, { name, color }): SessionType {
      const language = typeLanguageOf(professional)
      const others = store.SessionTypes.find(typesOf(team))
      // Removed types aren't among the others, so the name of a deleted type can be used again.
      if (isTypeNameTaken(others, language, name.default)) refuse('session-type-exists')
      // With 499 types one more is accepted, with 500 none.
      if (others.length >= mostTypes) refuse('too-many-session-types')
      const type = {
        ...{ _id: newId(), name: perLanguage(language, name.default), color },
        ...{ owner: team, team, createdAt: now, updatedAt: now, removed: false },
      }
      store.SessionTypes.insert(type)
      return type
    },
  }),

  updateSessionTypeColor: method({
    who: teamLeader,
    args: [is.object({ _sessionTypeId: teamSessionType, _colorId: is.oneOf(colourNumbers) })],
    // teamSessionType has already turned the id into the stored record, and accepts only types
    // that the caller's team still has.
    run({ store, now }, { _sessionTypeId: type, _colorId }) {
      store.SessionTypes.update(type._id, { color: colourClass(_colorId), updatedAt: now })
    },
  }),
}
