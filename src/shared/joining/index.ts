export { EMPTY_EMAIL, type EmailState, type TakenAddresses, useEmailAddress } from './emailAddress';
export { orderGuide } from './guide';
