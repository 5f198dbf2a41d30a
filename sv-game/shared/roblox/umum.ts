import { ambilMilik } from '../bersih/saring';
import { modulGerobak } from './gerobak';
import { modulJelajah } from './jelajah';
import { modulLari } from './lari';
import { modulSultanbola } from './sultanbola';
import type { DefinisiGameRoblox } from './tipe';

export { modulGerobak, modulJelajah, modulLari, modulSultanbola };

const MODUL: Readonly<Record<string, DefinisiGameRoblox>> = {
  lari: modulLari,
  jelajah: modulJelajah,
  sultanbola: modulSultanbola,
  gerobak: modulGerobak,
};

/** One of the four games that share an overlay and their settings screens. Menara has its own, and rules of another form. */
export const ambilModulUmum = (id: unknown): DefinisiGameRoblox | null => ambilMilik(MODUL, id) ?? null;
