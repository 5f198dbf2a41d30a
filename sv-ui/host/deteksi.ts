import { hostDesktop } from './desktop';

/** The page runs in the desktop app. */
export const diDesktop: boolean = hostDesktop()?.isDesktop === true;
