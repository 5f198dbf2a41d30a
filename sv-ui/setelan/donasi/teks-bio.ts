/*
 * Turns donation codes and triggers into the plain lines of a bio, without reading a store.
 * kodeDonasiAksi picks and sorts the streamer's triggers that hold for a game; its result goes
 * into DataBio, from which susunTeksBio writes an opening, the bullets and two closing lines. The
 * second does not sort, so the bullets keep the order they are given in.
 */
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { angkaAman } from '../../inti/dasar/angka';
import type { AksiKustom } from '../../inti/model-aksi';
import { denganTagar, NAMA_PLATFORM_DONASI, RENTANG_DONASI_RP, teksRp } from './setelan';

/**
 * The card's hint quotes it too, so the words to replace are the same in both places.
 */
export const TEKS_TEMPEL_LINK_DONASI = '(tempel link halaman donasimu)';

/** A game's donation code: `harga` rupiah run `aksi`, `n` times at once, for the team titled `tim`. */
export interface KodeBio {
  kode: string;
  harga: number;
  aksi: string;
  n?: number;
  tim?: string;
}

export interface DataBio {
  nama: string;
  kata: readonly { teks: string; tim?: string }[];
  /** 0 when the team words are off. */
  rpKoin: number;
  /** The least donation that the game answers. */
  minRp?: number;
  kode: readonly KodeBio[];
  /** The donation triggers of the streamer's own actions. */
  aksi: readonly { kode: string; minRp: number; nama: string }[];
  platform: readonly string[];
}

/** Codes first, in the order a reader expects (#b2 before #b10); then plain amounts, rising. */
export function kodeDonasiAksi(actions: readonly AksiKustom[], lingkup: string): DataBio['aksi'] {
  // An empty `lingkup` lets every scope through; an action without a scope holds in every game.
  const berlaku = ({ on, scope }: AksiKustom) => on && (!lingkup || !scope || scope === 'global' || scope === lingkup);
  // An action with several donation triggers gives an entry for each. The trigger's sort is read
  // from `type`, or from `kind` when that is empty.
  return actions
    .filter(berlaku)
    .flatMap(({ name = '', triggers = [] }) =>
      triggers
        .map(keRekam)
        .filter(({ type, kind }) => (type || kind) === 'donasi')
        .map(({ kode, minRp }) => ({
          kode: String(kode ?? '').trim(),
          minRp: Math.max(0, Math.round(angkaAman(minRp))),
          nama: name.trim(),
        })),
    )
    .sort((a, b) => {
      // `numeric` compares runs of digits by value; as plain text "b10" would come before "b2".
      if (a.kode && b.kode) return a.kode.localeCompare(b.kode, 'id', { numeric: true });
      return a.kode || b.kode ? (a.kode ? -1 : 1) : a.minRp - b.minRp;
    });
}

export function susunTeksBio(data: DataBio): string {
  // An empty name takes its space along, so no double space is left.
  const baris = [`Ikut main ${data.nama && `${data.nama} `}lewat donasi:`];
  const kata = data.kata.filter(({ teks }) => teks).map(({ teks, tim }) => `"${teks}"${tim ? ` (${tim})` : ''}`);
  if (kata.length) {
    const nilai = data.rpKoin > 0 ? ` ${teksRp(data.rpKoin)} = 1 koin dorongan.` : '';
    baris.push(`• Tulis ${kata.join(' atau ')} di pesan donasi untuk pilih tim.${nilai}`);
  }
  // With n over 1 the price buys the whole bundle: 20000 for 5 gives "(tiap Rp20.000)", not a
  // price per action.
  const perAksi = (rp: number, n = 1) => (n > 1 ? ` (tiap ${teksRp(rp)})` : ` (${teksRp(rp)} per aksi)`);
  for (const { kode, harga, aksi, n, tim } of data.kode) {
    if (kode)
      baris.push(`• ${denganTagar(kode)} = ${aksi || 'aksi khusus'}${tim ? ` untuk ${tim}` : ''}${perAksi(harga, n)}`);
  }
  const { minRp: terkecil = 0 } = data;
  // Needs a bullet before it, so it comes after the words and game codes and before the streamer's
  // actions, which do not count here.
  if (terkecil > RENTANG_DONASI_RP.min && baris.length > 1) baris.push(`• Ikut main mulai donasi ${teksRp(terkecil)}.`);
  for (const { kode, minRp, nama } of data.aksi) {
    // A trigger with neither a code nor an amount gets no line.
    if (kode) baris.push(`• ${denganTagar(kode)} = ${nama || 'aksi'}${minRp > 0 ? perAksi(minRp) : ''}`);
    else if (minRp > 0) baris.push(`• Donasi ${teksRp(minRp)} = ${nama || 'aksi'}`);
  }
  const adaKode = [...data.kode, ...data.aksi].some(({ kode }) => kode);
  const platform = data.platform.length ? data.platform : NAMA_PLATFORM_DONASI;
  return [
    ...baris,
    adaKode ? 'Tulis kodenya di pesan donasi, namamu langsung muncul di live.' : 'Namamu langsung muncul di live.',
    `Donasi lewat ${platform.join(' / ')}: ${TEKS_TEMPEL_LINK_DONASI}`,
  ].join('\n');
}
