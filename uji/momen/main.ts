import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { cariAturan } from '../../layanan/live/daftar-game';
import { keRekam } from '../../sv-game/shared/bersih/saring';
import type { PesanAksi } from '../../sv-game/shared/live/pesan';
import type { Tim } from '../../sv-game/shared/tim';
import type { BarisMomen, Permainan } from './permainan';

/** Every game, mode and view that shows gifts; each has its row here, too. */
export const NAMA_BARIS = readdirSync(join(import.meta.dirname, '../game')).map((berkas) =>
  berkas.replace(/\.ts$/, ''),
);

export interface Pemberian {
  /** Seconds since the round began. */
  saat: number;
  by: string;
  tim: Tim;
  koin: number;
  n?: number;
}

/**
 * A game with the default rules, past its first countdown or where `potret` was taken, and the service's rules for the gifts
 * that it gets.
 */
export async function bukaBaris(nama: string, potret?: unknown) {
  const { game, aturan, buka }: BarisMomen = (await import(`./game/${nama}.ts`)).BARIS;
  const aturanGame = cariAturan(game)!;
  const bawaan = keRekam(aturanGame.bawaan());
  const cara = aturanGame.main(aturanGame.bersihkan({ ...bawaan, aturan: { ...keRekam(bawaan.aturan), ...aturan } }));
  const [atur] = cara.pesanSetelan().flatMap((pesan) => (pesan.t === 'tn_atur' ? pesan.aturan : []));
  const permainan = await buka(keRekam(atur), potret);
  let sisa = 0;

  /** Plays on; `tiap` is called ten times a second. */
  function jalan(detik: number, tiap?: (permainan: Permainan) => void) {
    const { hz, langkah } = permainan;
    sisa += detik * hz;
    for (let i = 1; sisa >= 1; i++) {
      langkah(1 / hz);
      sisa--;
      if (i % (hz / 10) === 0) tiap?.(permainan);
    }
  }

  /** Answers how many pieces the cards make of it. */
  function kirim({ by, tim, koin, n = 1 }: Omit<Pemberian, 'saat'>): number {
    // A gift that stands on no board pushes its giver's side.
    const aksi = cara.gift({ gift: `Gift ${koin}`, giftId: 900_000 + koin, koin }, tim);
    let keping = 0;
    for (const satu of aksi) {
      const pesan: PesanAksi = { t: 'tn_aksi', ...satu, n: n * (satu.n ?? 1), by, tp: tim };
      permainan.terima(pesan);
      keping += permainan.keping?.(pesan) ?? pesan.n ?? 1;
    }
    return keping;
  }

  if (!potret) jalan(20);
  return { permainan, jalan, kirim };
}
