export * from './campaign'
export * from './referrals'
