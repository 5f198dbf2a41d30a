import { expect, it } from 'vitest';
import { bukaBaris, NAMA_BARIS } from './momen/main';

/** A card may round what it tells. */
const TEPAT = 0.02;
/** Where a gift's coins come as several actions, the smallest of them have no card: a tenth at most. */
const UTUH = 0.9;

/** Gives `kali` gifts and answers what the cards told of them, and what the core has moved for them. */
async function beri(baris: string, koin: number, kali: number, selang: number) {
  const { permainan, jalan, kirim } = await bukaBaris(baris);
  const sebelum = permainan.gerak();
  /** The last that each card told. */
  const kartu = new Map<unknown, { tempat: string; n?: number; nilai?: number }>();
  const amati = () => {
    for (const { kartu: kunci, ...isi } of permainan.sebutan()) kartu.set(kunci, isi);
  };
  let keping = 0;
  for (let i = 0; i < (selang ? kali : 1); i++) {
    keping += kirim({ by: 'Ani', tim: 'maju', koin, n: selang ? 1 : kali });
    jalan(selang || 1, amati);
  }
  jalan(60, amati);
  return { keping, gerak: permainan.gerak() - sebelum, kartu: [...kartu.values()] };
}

it.each(NAMA_BARIS)('%s: every card and scene tells of a combo what it moves', { timeout: 240_000 }, async (baris) => {
  const salah: string[] = [];
  for (const koin of [1, 99, 999]) {
    for (const kali of [1, 5, 30]) {
      for (const selang of [0, 0.3]) {
        const { keping, gerak, kartu } = await beri(baris, koin, kali, selang);
        const sebut = (keluhan: string) =>
          salah.push(`${koin} coins ×${kali}, ${selang ? 'one by one' : 'at once'}: ${keluhan}`);
        const perTempat = new Map<string, number>();
        for (const { tempat, n, nilai } of kartu) {
          if (n !== undefined) perTempat.set(tempat, (perTempat.get(tempat) ?? 0) + n);
          if (n === undefined || nilai === undefined) continue;
          const benar = (gerak * n) / keping;
          if (Math.abs(nilai - benar) > TEPAT * benar) sebut(`${tempat} tells ×${n} ${nilai}, but they move ${benar}`);
        }
        for (const [tempat, n] of perTempat) if (n > keping) sebut(`${tempat} tells of ${n}, but ${keping} came`);
        if (Math.max(...perTempat.values()) < UTUH * keping) sebut(`of ${keping} the cards tell ${[...perTempat]}`);
      }
    }
  }
  expect(salah).toEqual([]);
});
