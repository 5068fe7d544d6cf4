import type { Professional } from '@/records'
import { mixpanelPeopleRequest, mixpanelRequest, type Properties } from '@/records/outside'
import { getDeviceInfo } from '@/shell/device/device'
import { post, services } from '../services'
import { deviceId } from './deviceId'
import { businessOf } from './people'

/** The second analytics service. It gets the events of all users. */

let identified: string | undefined

/** Sets the user for the following events. After a log-out, events still count for the previous user. */
export function identifyMixpanel(userId: string | undefined): void {
  identified = userId ?? identified
}

/** Returns whether the event was sent. */
export function mixpanelTrack(event: string, properties: Properties, time = Date.now()): boolean {
  const account = services.value.mixpanel
  if (!account) return false
  const { device: deviceType, deviceModel, osVersion, from, qlvBrowser } = getDeviceInfo()
  const device = { deviceType, deviceModel, osVersion, from, qlvBrowser }
  const sender = {
    $device_id: deviceId(),
    $user_id: identified,
    distinct_id: identified ?? `$device:${deviceId()}`,
  }
  post(mixpanelRequest(account, event, { ...device, ...properties, ...sender, time }))
  return true
}

export function setMixPanelRoleAndStatus(professional: Professional | undefined): void {
  const account = services.value.mixpanel
  if (!account || !identified) return
  const person = professional?.personalData
  const profile = person && {
    $email: person.email,
    $name: person.name,
    $surname: person.surname,
    user_id: identified,
    business_name: person.business,
    company_size: person.businessNumber,
    specify_business: person.modeText ?? 'unknown',
    ...businessOf(professional),
  }
  post(mixpanelPeopleRequest(account, identified, { device_type: getDeviceInfo(), ...profile }))
}
