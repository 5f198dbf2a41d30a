import { modeHp } from '../host/info-hp';
import { ambilKeadaan } from '../inti/toko';

// Of an account's open pages one reads aloud and runs the streamer's actions. The service says which.

/** `ditanya`: this page has slept, and only the service knows whether another one acts by now. */
export type Giliran = 'sini' | 'lain' | 'ditanya';

// A service that does not say leaves every page to act.
let milik: Exclude<Giliran, 'ditanya'> = 'sini';
let ditanya = false;

export const giliran = (): Giliran => (ditanya ? 'ditanya' : milik);

export function aturGiliran(sini: boolean): void {
  milik = sini ? 'sini' : 'lain';
}

export function tanyakanGiliran(on: boolean): void {
  ditanya = on;
}

/** Live events are read aloud on the phone and not run on this device. */
export const sesiDiHp = (): boolean => modeHp || ambilKeadaan().session?.asal === 'hp';
