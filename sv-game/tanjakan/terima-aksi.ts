import { coba } from '../runtime/coba';
import type { PesanAksi } from '../runtime/sambungan';
import type { Tampilan } from '../shared/alamat-halaman';
import { adalahJurus } from '../shared/tanjakan/jurus';
import { dorongTanpaWin } from './gift-win';
import type { HudTanjakan, IntiTanjakan } from './tipe';

export type KirimAksi = (kind: unknown, n?: number, by?: string, ev?: string, av?: string, koin?: number) => boolean;

export interface OpsiTerimaAksi {
  game: Pick<IntiTanjakan, 'S'>;
  hud: Pick<HudTanjakan, 'sorot'>;
  kirim: KirimAksi;
  /** The running view. */
  mesin: Tampilan;
  /** Announces a special move, for views that do not stage it themselves. */
  jurus(id: string, nama: string, n: number, koin?: number): void;
  aksiMasuk?(kind: string, n: number, by: string, ev: string): void;
  /** Another action in place of an incoming one, or null to keep it. */
  ubahAksi?(kind: string, koin: number | undefined, pesan: PesanAksi): { kind: string; koin: number } | null;
}

/** The way of the service's actions into the game. */
export function buatPenerimaAksi({ game, hud, kirim, mesin, jurus, aksiMasuk, ubahAksi }: OpsiTerimaAksi) {
  return (masuk: PesanAksi) => {
    // The 2D view also knows of the WIN whose scenes are still to come.
    const pesan = mesin === '2d' ? masuk : dorongTanpaWin(masuk, game.S.win);
    const { n = 1, by = '', ev = '', av, km } = pesan;
    let aksi: Pick<PesanAksi, 'kind' | 'koin'> = pesan;
    // A view also asks for its scenes here. What fails there must not cost the gift: it is not sent again.
    coba(() => {
      aksi = ubahAksi?.(pesan.kind, pesan.koin, pesan) ?? pesan;
    });
    if (kirim(aksi.kind, n, by, ev, av, aksi.koin) && ev) hud.sorot(ev, n, by);
    if (mesin !== '2d' && adalahJurus(km)) jurus(km, by, n, pesan.koin);
    aksiMasuk?.(aksi.kind, n, by, ev);
  };
}
