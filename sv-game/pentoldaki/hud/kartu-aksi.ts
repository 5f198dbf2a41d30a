/*
 * Keeps one team's column of small cards for free actions. `taruh` adds to a visible card of the
 * same key, drops the action, or puts up a new card; `perbarui` then ages the cards and writes
 * their counts. A separate memory of keys outlives the cards and holds back a viewer's own card
 * that was up a short while ago.
 */
import { tambah } from '../../runtime/hud/penulis';
import { amankanHtml } from '../../shared/hud';
import type { KindPentoldaki } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import type { PenontonPentoldaki } from '../inti';
import { KARTU_AKSI_PENTOLDAKI as KARTU } from '../rupa';
import { urlIkonPentoldaki } from '../seni';
import { buatKali, htmlIkon, htmlWajah, pasangGambarAksi, TANPA_NAMA } from './bagian';
import type { LayarHud } from './tipe';
import { banyakTampil, type Sementara, tampil, tuakan } from './tumpukan';

/**
 * Not a hard limit: beyond this size the outdated keys are swept out, while recent ones stay.
 */
const INGATAN_MAKS = 4000;

export interface IsiKartuAksi extends PenontonPentoldaki {
  /** Cards of one key count up together. */
  kunci: string;
  /** It is one viewer's own card, which does not come again at once. */
  pribadi: boolean;
  kind: KindPentoldaki;
  ikon: 'hati' | 'ikut' | 'bagi';
  n: number;
  baris: string;
}

interface KartuAksi extends Sementara {
  readonly kunci: string;
  /**
   * Stays fixed, unlike `akhir`, and so bounds how far a card can be prolonged.
   */
  readonly mulai: number;
  n: number;
  tulisKali(n: number): void;
}

function buatKartu(induk: HTMLElement, tim: Tim, isi: IsiKartuAksi, t: number): KartuAksi {
  const { kunci, kind, n, baris } = isi;
  // The name comes from a viewer and is escaped; `baris` goes in as markup, so callers must pass
  // only text of their own.
  const teks = `<b dir="auto">${amankanHtml(isi.nama || TANPA_NAMA)}</b>${baris && `<small>${baris}</small>`}`;
  const el = tambah(
    induk,
    `pd-kt ${tim}`,
    `${htmlWajah(isi)}<div class="pd-kt-teks">${teks}</div>${htmlIkon(isi.ikon)}`,
  );
  pasangGambarAksi(el, kind, urlIkonPentoldaki(kind));
  const tulisKali = buatKali(el);
  tulisKali(n);
  return { el, kunci, mulai: t, akhir: t + KARTU.lama, hapus: null, n, tulisKali };
}

/** A team's small cards, for likes, follows and shares. */
export function buatKolomAksi(kolom: HTMLElement, tim: Tim, layar: LayarHud) {
  const el = tambah(kolom, 'pd-kartu');
  const daftar: KartuAksi[] = [];
  const terakhirTampil = new Map<string, number>();

  function maks() {
    if (layar.tata.sempit) return KARTU.maksSempit;
    return layar.tata.datar ? KARTU.maks : KARTU.maksTegak;
  }

  const baruSaja = (saat: number | undefined, t: number) => saat !== undefined && t - saat < KARTU.jendela;
  const sesak = (t: number) => banyakTampil(daftar) >= maks() && t - daftar[daftar.length - 1].mulai < KARTU.segar;

  function ingat(kunci: string, t: number) {
    terakhirTampil.set(kunci, t);
    if (terakhirTampil.size <= INGATAN_MAKS) return;
    for (const [lama, saat] of terakhirTampil) if (!baruSaja(saat, t)) terakhirTampil.delete(lama);
  }

  function taruh(isi: IsiKartuAksi, t: number) {
    if (!layar.overlay.kartu) return;
    const kartu = daftar.find((satu) => satu.kunci === isi.kunci && tampil(satu));
    if (kartu) {
      kartu.n += isi.n;
      // With a `lama` of 3 and a `jendela` of 10, a card begun at 0 and hit at 5 lasts until 8;
      // hit again at 7.5 it lasts until 10, not 10.5. The outer maximum keeps a hit from
      // shortening it.
      kartu.akhir = Math.max(kartu.akhir, Math.min(t + KARTU.lama, kartu.mulai + KARTU.jendela));
      return;
    }
    // What is refused here is lost, not queued.
    if (baruSaja(terakhirTampil.get(isi.kunci), t) || sesak(t)) return;
    daftar.push(buatKartu(el, tim, isi, t));
    if (isi.pribadi) ingat(isi.kunci, t);
    tuakan(daftar, t, maks());
  }

  function perbarui(t: number) {
    tuakan(daftar, t, maks());
    for (const kartu of daftar) kartu.tulisKali(kartu.n);
  }

  return { taruh, perbarui, lupakan: () => terakhirTampil.clear() };
}
