/*
 * Names the tracking events of the sign-up in one group, `register`. The registration and the
 * profile wizard look them up by these same names, so renaming an entry means changing its uses
 * there too.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  register: [
    'CLI_REGISTER_S',
    'PRO_Register_Page_View',
    'PRO_Register_Create_Account_Click',
    'PRO_Register_Referral_code_Click',
    'PRO_Register_Tell_Us_Page_View',
    'PRO_Register_Tell_Us_Next_Click',
    'PRO_Register_Photo_Page_View',
    'PRO_Register_Photo_Next_Click',
    'PRO_Register_Personal_Touch_Page_View',
    'PRO_Register_Personal_Touch_Next_Click',
    'PRO_Register_Personal_Touch_Preview_Click',
    'PRO_Register_Birthday_Page_View',
    'PRO_Register_Birthday_Next_Click',
    'PRO_Register_What_Looking_for_Page_View',
    'PRO_Register_What_Looking_for_skip_click',
    'PRO_Register_What_Looking_for_Start_Now_Click',
  ],
})
