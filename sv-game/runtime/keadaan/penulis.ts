import type { Penyimpanan } from '../penyimpanan';
import type { Sambungan } from '../sambungan/tipe';
import { wseqSah } from '../sambungan/urutan';
import { ambilPenyimpananSesi, hapusKeadaan, tulisKeadaan } from './potret';

/** What the writer needs of the game's link. */
export type TautanKeadaan = Pick<Sambungan, 'keadaan' | 'siram'>;

export interface OpsiPenulisKeadaan {
  game: string;
  /** The payload to store, or null to store nothing. */
  ambil(): object | null;
  /** The game's link, or a function that returns it once it exists. */
  link: TautanKeadaan | null | (() => TautanKeadaan | null | undefined);
  penyimpanan?: Penyimpanan | null;
  jam?: { now(): number };
  jendela?: Window;
  dokumen?: Document;
}

export interface PenulisKeadaan {
  /** Writes a snapshot now; returns whether it was written. */
  tulis(): boolean;
  readonly st: { ditulis: number; gagal: number; terakhir: { sesi: string; wseq: number; at: number } | null };
  /** Removes the writer's page listeners. */
  lepas(): void;
}

/** Calls the function at every moment after which the page may never run again; returns a remover. */
export function pasangKaitSembunyi(
  fungsi: () => void,
  { jendela = window, dokumen = document }: { jendela?: Window; dokumen?: Document } = {},
): () => void {
  const saatTampak = () => {
    if (dokumen.visibilityState === 'hidden') fungsi();
  };
  const saatPergi = () => fungsi();
  jendela.addEventListener('pagehide', saatPergi);
  dokumen.addEventListener('visibilitychange', saatTampak, true);
  dokumen.addEventListener('freeze', saatPergi, true);
  return () => {
    jendela.removeEventListener('pagehide', saatPergi);
    dokumen.removeEventListener('visibilitychange', saatTampak, true);
    dokumen.removeEventListener('freeze', saatPergi, true);
  };
}

/** Keeps a game's snapshot up to date with its link; it writes by itself when the page goes away. */
export function buatPenulisKeadaan({
  game,
  ambil,
  link,
  penyimpanan = ambilPenyimpananSesi(),
  jam = Date,
  ...halaman
}: OpsiPenulisKeadaan): PenulisKeadaan {
  const st: PenulisKeadaan['st'] = { ditulis: 0, gagal: 0, terakhir: null };

  function ambilData() {
    try {
      return ambil();
    } catch {
      return null;
    }
  }

  function tulis() {
    const tautan = typeof link === 'function' ? link() : link;
    if (!tautan) return false;
    // A late action that the link still holds is counted in its sequence number already.
    tautan.siram();
    const { sesi, wseq } = tautan.keadaan();
    if (!sesi || !wseqSah(wseq)) return false;
    const data = ambilData();
    const at = jam.now();
    if (data && tulisKeadaan({ penyimpanan, game, sesi, wseq, data, at })) {
      st.ditulis++;
      st.terakhir = { sesi, wseq, at };
      return true;
    }
    st.gagal++;
    hapusKeadaan(penyimpanan, game);
    return false;
  }

  return { tulis, st, lepas: pasangKaitSembunyi(tulis, halaman) };
}
