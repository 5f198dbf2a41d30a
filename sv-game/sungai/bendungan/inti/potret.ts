/*
 * Turns the running dam into a plain snapshot and brings it back from one. Both directions go
 * through the same cleaner, so what is written has already met the limits that reading sets.
 * Restoring first checks the whole snapshot, then fills the existing objects, and only after that
 * tells store, scene and HUD, since those calls read the restored state.
 */
import { jepitNilai, jepitNilaiBulat, pilihDari } from '../../../runtime/keadaan/jepit';
import { cleanAntreanAksi } from '../../../runtime/keadaan/saring-potret';
import { gabungSejenis, isiDari } from '../../../runtime/keadaan/templat';
import { type AturanBendungan, adalahKindBendungan, bersihkanAturanBendungan } from '../../../shared/bendungan';
import { adalahRekam, keDaftar, keRekam, type Rekam } from '../../../shared/bersih/saring';
import { bersihkanAdu, bersihkanJendelaAdu, perSisi } from '../../bersama/adu';
import { bersihkanAliran } from '../../bersama/aliran';
import { bersihkanPeringkat } from '../../bersama/peringkat';
import { salinKartu } from '../../bersama/salin-kartu';
import { DAFTAR_SISI } from '../tetapan';
import { type PotretBocor, SLOT_BOCOR } from './bocor';
import { KARUNG_KOSONG } from './derek';
import { bersihkanKartu } from './kartu';
import { keadaanAwal, kuatAdu, tampilkanAdu, tulisWin } from './keadaan';
import type { DataHasilBendungan, KeadaanBendungan, KonteksBendungan } from './tipe';

/**
 * Without a known phase or with a round below 1 there is no state at all. Otherwise a fresh state
 * serves as the template, and the fields listed after `isiDari` replace its result, because they
 * need narrower limits or their own cleaners.
 */
function bersihkanKeadaan(S: Rekam, aturan: AturanBendungan): KeadaanBendungan | null {
  const fase = pilihDari(S.fase, ['main', 'hasil'] as const, null);
  if (!fase || jepitNilaiBulat(S.ronde) < 1) return null;
  return {
    ...isiDari(keadaanAwal(aturan, 0), S),
    fase,
    hasil: pilihDari(S.hasil, ['menang', 'kalah'] as const, '' as const),
    hp: jepitNilai(S.hp, 100, 0, 100),
    mvp: perSisi(DAFTAR_SISI, (g) => bersihkanPeringkat(keRekam(S.mvp)[g])),
    koinTim: perSisi(DAFTAR_SISI, (g) => bersihkanPeringkat(keRekam(S.koinTim)[g])),
    adu: bersihkanAdu(S.adu, DAFTAR_SISI),
    dataHasil: fase === 'hasil' ? salinKartu<DataHasilBendungan>(S.dataHasil) : null,
  };
}

/**
 * The list is cut to `SLOT_BOCOR` before bad entries are dropped, so a broken entry among the
 * first ones is not made up for by a later one.
 */
const bersihkanBocor = ({ giliran, seq, aktif }: Rekam): PotretBocor => ({
  giliran: jepitNilaiBulat(giliran, 0, 0, 1000),
  seq: jepitNilaiBulat(seq, 0, 0),
  aktif: (Array.isArray(aktif) ? aktif.slice(0, SLOT_BOCOR).filter(adalahRekam) : [])
    .filter(({ x, y }) => Number.isFinite(x) && Number.isFinite(y))
    .map(({ id, x, y, umur }) => ({
      id: jepitNilaiBulat(id, 0, 0),
      x: jepitNilai(x, 0, -50, 50),
      y: jepitNilai(y, 0, -5, 30),
      umur: jepitNilai(umur, 0, 0, 1e6),
    })),
});

/**
 * Only an explicit false stops the crane; a snapshot that lacks `hidup` leaves it running.
 */
const bersihkanDerek = ({ x, slot, isi, hidup, jatuh }: Rekam) => ({
  x: jepitNilai(x, 0, -100, 100),
  slot: jepitNilaiBulat(slot, 0, 0, 100),
  isi: jepitNilai(isi, 0, 0, 1),
  hidup: hidup !== false,
  jatuh: keDaftar(jatuh).map((karung) => isiDari(KARUNG_KOSONG, karung)),
});

/** Null for what is no snapshot of a dam. Of the rules only those count that `templat` has, with its types. */
function bersihkanPotretBendungan(data: unknown, templat: AturanBendungan) {
  if (!adalahRekam(data) || data.v !== 1) return null;
  const S = bersihkanKeadaan(keRekam(data.S), templat);
  if (!S) return null;
  return {
    v: 1,
    S,
    aturan: gabungSejenis(data.aturan, templat),
    dorong: bersihkanJendelaAdu(data.dorong, DAFTAR_SISI),
    waktuMain: jepitNilai(data.waktuMain, 0, 0),
    aliran: bersihkanAliran(data.aliran),
    tunda: cleanAntreanAksi(data.tunda, adalahKindBendungan),
    kartu: bersihkanKartu(data.kartu),
    bocor: bersihkanBocor(keRekam(data.bocor)),
    derek: bersihkanDerek(keRekam(data.derek)),
  };
}

export type PotretBendungan = NonNullable<ReturnType<typeof bersihkanPotretBendungan>>;

export function tulisPotretBendungan(K: KonteksBendungan): PotretBendungan | null {
  const { S, aturan, waktuMain, aliran, tunda, kartu } = K;
  const isi = {
    v: 1,
    S,
    aturan,
    dorong: K.adu.jendela,
    waktuMain,
    aliran,
    tunda,
    kartu,
    bocor: K.bocor.potret(),
    derek: { ...K.derek.S, jatuh: K.derek.jatuh },
  };
  // Null comes back when the state itself fails the check, for instance with a round below 1.
  return bersihkanPotretBendungan(isi, aturan);
}

/**
 * Returns false before anything in `K` has changed if the data is no valid snapshot.
 */
export function pulihkanPotretBendungan(K: KonteksBendungan, data: unknown): boolean {
  const { S, aturan } = K;
  const potret = bersihkanPotretBendungan(data, aturan);
  if (!potret) return false;
  const { waktuMain, aliran, tunda, kartu } = potret;
  const { jatuh, ...derek } = potret.derek;
  // The snapshot's rules win over the present ones, and the mix is cleaned once more before it
  // goes into the same rules object.
  Object.assign(aturan, bersihkanAturanBendungan({ ...aturan, ...potret.aturan }));
  Object.assign(S, potret.S);
  Object.assign(K, { waktuMain, aliran, tunda, kartu });
  // Emptied and refilled in place, so that whoever holds this array sees the restored entries; the
  // sacks below need the same, as `buatGambarDerek` takes `jatuh` out of the crane only once.
  K.adu.jendela.splice(0, Number.POSITIVE_INFINITY, ...potret.dorong);
  K.bocor.pulihkan(potret.bocor);
  K.derek.jatuh.splice(0, Number.POSITIVE_INFINITY, ...jatuh);
  // `S.fase` is already the restored one here, so a crane saved as running still stands still
  // during a result.
  Object.assign(K.derek.S, derek, { hidup: derek.hidup && S.fase === 'main' });
  tulisWin(K, S.win);
  K.pentas.adu(kuatAdu(S));
  tampilkanAdu(K);
  // The cleaner may have left `hasil` empty, and the scene has no ending for that.
  if (S.fase === 'hasil' && S.hasil) K.pentas.akhir(S.hasil);
  if (S.dataHasil) K.hud.hasil(S.dataHasil);
  return true;
}
