import type { Penyimpanan } from '../penyimpanan';
import type { Sambungan } from '../sambungan/tipe';
import { wseqSah } from '../sambungan/urutan';
import { ambilPenyimpananSesi, hapusKeadaan, tulisKeadaan } from './potret';

/** What the writer needs of the game's link. */
export type TautanKeadaan = Pick<Sambungan, 'keadaan' | 'siram'>;

/** The moment of a snapshot: the live, the last action of it that is inside, and the time in ms. */
export interface PosisiPotret {
  sesi: string;
  wseq: number;
  at: number;
}

export interface OpsiPenulisKeadaan {
  game: string;
  /** The payload to store, or null to store nothing. */
  ambil(sesi: string): object | null;
  /** Takes the actions that the link has handed on into the state, before that is stored. */
  serap?(): void;
  /** Another store than the common one. It is also written without a live, and keeps its last record on a failure. */
  simpan?(data: object, posisi: PosisiPotret): boolean;
  saatGagal?(): void;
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
  readonly st: { ditulis: number; gagal: number; terakhir: PosisiPotret | null };
  /** Removes the writer's page listeners. */
  lepas(): void;
}

/** Calls the function at every moment after which the page may never run again; returns a remover. */
function pasangKaitSembunyi(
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
  serap,
  simpan,
  saatGagal,
  link,
  penyimpanan = ambilPenyimpananSesi(),
  jam = Date,
  ...halaman
}: OpsiPenulisKeadaan): PenulisKeadaan {
  const st: PenulisKeadaan['st'] = { ditulis: 0, gagal: 0, terakhir: null };

  function ambilData(sesi: string) {
    try {
      return ambil(sesi);
    } catch {
      return null;
    }
  }

  function tulis() {
    const tautan = typeof link === 'function' ? link() : link;
    // A late action that the link still holds is counted in its sequence number already.
    tautan?.siram();
    serap?.();
    const { sesi = '', wseq = 0 } = tautan?.keadaan() ?? {};
    if (!simpan && (!sesi || !wseqSah(wseq))) return false;
    const data = ambilData(sesi);
    const posisi = { sesi, wseq, at: jam.now() };
    if (data && (simpan ? simpan(data, posisi) : tulisKeadaan({ penyimpanan, game, data, ...posisi }))) {
      st.ditulis++;
      st.terakhir = posisi;
      return true;
    }
    st.gagal++;
    if (!simpan) hapusKeadaan(penyimpanan, game);
    saatGagal?.();
    return false;
  }

  return { tulis, st, lepas: pasangKaitSembunyi(tulis, halaman) };
}
