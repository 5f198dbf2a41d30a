import { buatJamMaju } from '../../../sv-game/shared/jam-maju';

/** The time in ms for everything that waits or is limited; dates that people read are `Date.now()`. */
export const kiniMaju = buatJamMaju();
