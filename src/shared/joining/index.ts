export { EMPTY_EMAIL_MESSAGE, type EmailState, type TakenAddresses, useEmailAddress } from './emailAddress';
export { requestFreeGuide } from './guide';
