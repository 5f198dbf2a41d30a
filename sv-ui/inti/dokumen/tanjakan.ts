import { TANGGA_BAWAAN } from '../../../sv-game/shared/aturan/papan-gift';
import { ambilMilik, jepit, keRekam } from '../../../sv-game/shared/bersih/saring';
import { KENDARAAN_TINGKAT } from '../../../sv-game/shared/tanjakan/kendaraan';
import type { ModeMenang } from '../../../sv-game/shared/tanjakan/pilihan';
import { angkaAman } from '../dasar/angka';
import { koinSah, skalaArenaTanjakan } from '../model-game';

export { teksMeterTanjakan } from '../../../sv-game/shared/tanjakan/meter';

// What the settings pages of the tanjakan game show beside its settings.

export const TEKS_MODE_MENANG: Readonly<Record<ModeMenang, string>> = {
  timer: 'Hitung mundur: bertahan di zona start sampai habis = KALAH, bertahan di zona finis sampai habis = MENANG',
  dinding: 'Tembok: Tim Mundur menjebol tembok start = KALAH, Tim Maju menjebol tembok finis = MENANG',
  keduanya: 'Seperti dulu: tembok di start (jebol = KALAH) dan hitung mundur di finis (habis = MENANG)',
};

type AturanTembok = Parameters<typeof skalaArenaTanjakan>[0] & { hpManual?: number; hpTembok?: number };

/** Hit points of the wall: the streamer's own number, else the setting scaled with the arena. */
export function hpTembokTanjakan(aturan: AturanTembok): number {
  const manual = angkaAman(aturan.hpManual);
  return manual > 0 ? manual : (angkaAman(aturan.hpTembok) || 1000) * skalaArenaTanjakan(aturan);
}

/** Picture file of a vehicle, "" for other actions. */
export function ikonAksiTanjakan(kind: string): string {
  const kendaraan = ambilMilik(KENDARAAN_TINGKAT, kind);
  return kendaraan ? `${kendaraan.ikon}.webp` : '';
}

/** What a tier of a gift board costs; `tingkat` counts from 1. */
export function koinTingkatTanjakan(papan: unknown, tingkat: unknown): number {
  const koin = koinSah(keRekam(papan).koin) ?? TANGGA_BAWAAN;
  return koin[jepit(Math.floor(angkaAman(tingkat)), 1, koin.length) - 1];
}
