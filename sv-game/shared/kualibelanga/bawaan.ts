import type { EventAturan } from '../aturan/event';
import { EVENTS_KODE, eventGift } from '../lomba/event';
import { type AturanKualibelanga, cleanAturan } from './aturan';

/** What a streamer starts with. The service fills in the gifts' pictures from its gift list. */
export const KONFIG_BAWAAN_KUALIBELANGA = {
  versi: '2026-10-17',
  events: [
    eventGift('tiktok', 'TikTok', 0, 1, 'mundur1'),
    eventGift('emvc4lu2av2', 'Overreact', 19447, 5, 'mundur2'),
    eventGift('emvc4lxpw98', 'Slow motion', 19448, 10, 'mundur3'),
    eventGift('emvc4m0xs6x', 'Bouquet Flower', 5780, 30, 'mundur4'),
    eventGift('emvc4m6y4uy', 'Confetti', 5585, 100, 'mundur5'),
    eventGift('rose', 'Rose', 0, 1, 'maju1'),
    eventGift('emvc4mcqa1u', 'Finger Heart', 5487, 5, 'maju2'),
    eventGift('emvc4mfq2xr', 'I love you', 5779, 10, 'maju3'),
    eventGift('emvc4mirvxa', 'Doughnut', 5879, 30, 'maju4'),
    eventGift('emvc4mlq42e', 'Hand Heart', 5660, 100, 'maju5'),
  ],
  // The three blocks name only what the cleaners would not fill in by themselves.
  aturan: { suara: { utama: 2, mesin: 1, benturan: 2, splash: 2, sirine: 2, adu: 2, akhir: 2, musik: 1 } },
  join: { share: { on: false, tingkat: 0 } },
  overlayGame: {
    caraGift: true,
    letak: {
      cara: { x: 0, y: 22, s: 0.8 },
      timKiri: { x: 0, y: -144, s: 1 },
      tengah: { x: 0, y: -144, s: 1 },
      timKanan: { x: 0, y: -144, s: 1 },
      bilah: { x: 0, y: -270, s: 0.9 },
      host: { x: 18, y: 36, s: 0.8 },
    },
  },
} as const;

/** Null where the service's environment has switched it off. A page always has it, until the service's settings come. */
export const KONFIG_BERLAKU = globalThis.process?.env.SV_TANPA_BAWAAN_ADMIN ? null : KONFIG_BAWAAN_KUALIBELANGA;

export const VERSI_BAWAAN: string = KONFIG_BERLAKU?.versi ?? 'v1';
export const EVENTS_BAWAAN: readonly EventAturan[] = KONFIG_BERLAKU?.events ?? EVENTS_KODE;
export const ATURAN_BAWAAN: Readonly<AturanKualibelanga> = cleanAturan(KONFIG_BERLAKU?.aturan);
