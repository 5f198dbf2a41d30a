import { KABAR_RILIS } from '../../teks/kabar-rilis';

/** The app's version: that of the newest release note. */
export const versiAplikasi: string = KABAR_RILIS[0]?.versi ?? '';
