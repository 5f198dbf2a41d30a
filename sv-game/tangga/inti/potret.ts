/*
 * Turns a core's state into a plain snapshot and reads one back into the running core. On the way
 * out only the version's listed fields are copied. On the way in a few fields must be sound or the
 * whole snapshot is refused; the others are repaired one by one from a fresh state's defaults. The
 * new state is complete before it is written over the old one.
 */
import { pilihDari } from '../../runtime/keadaan/jepit';
import { isiDari, kunciDari, salin } from '../../runtime/keadaan/templat';
import { adalahRekam, keRekam, type Rekam } from '../../shared/bersih/saring';
import { cleanAturanTangga } from '../../shared/tangga/aturan';
import { keadaanAwal } from './keadaan-awal';
import type { Ruang } from './ruang';
import { bacaAcara, bacaArus, bacaDaftar, bacaHop, bacaSinema, bacaTop, bersihAntrean, hingga } from './saring-potret';
import type { KeadaanInti, PotretInti, TembokTangga } from './tipe';

/**
 * Only the keys of this state are used, so the rules it is built with do not matter.
 */
const { roster: _r, versi: _v, podium: _p, kuasaiBawa: _k, ...AWAL_LAMA } = keadaanAwal(cleanAturanTangga({}), 'lama');

export const KUNCI_POTRET_LAMA = kunciDari(AWAL_LAMA);

/** A copy of the version's fields that shares nothing with the state and holds nothing of the presentation. */
export function potret({ S, beda }: Ruang): PotretInti {
  const medan = Object.fromEntries(beda.kunciPotret.map((kunci) => [kunci, S[kunci]]));
  // Copies each event without `vis`, so the live events keep theirs. Being spread last, this list
  // replaces the `acara` in `medan`.
  const acara = S.acara.map(({ g: { vis: _vis, ...g }, ...acara }) => ({ ...acara, g }));
  // The keys are those of the type, which `Object.fromEntries` cannot know.
  return salin({ ...medan, acara }) as PotretInti;
}

function potretSah({ now, pos, arus, acara, tembok, akun, hitung }: Rekam): boolean {
  const adaTembok = Array.isArray(tembok) && hingga(keRekam(tembok[1]).hp) && hingga(keRekam(tembok[2]).hp);
  return (
    adaTembok && [now, pos].every(hingga) && [arus, acara].every(Array.isArray) && [akun, hitung].every(adalahRekam)
  );
}

/**
 * `hp` is read first because the other defaults follow from it: a record with only `hp: 0` comes
 * out as broken, one with `hp: 40` as standing with `hpVis` 40.
 */
function bacaTembok(semua: unknown, nomor: number): TembokTangga {
  const isi: unknown = Array.isArray(semua) ? semua[nomor] : null;
  const { hp } = isiDari({ hp: 0 }, isi);
  return isiDari({ hp, hpVis: hp, jebol: hp <= 0, getar: 0 }, isi);
}

function bacaKeadaan({ S, beda }: Ruang, isi: Rekam): KeadaanInti {
  const A = cleanAturanTangga(isi.A ?? S.A);
  const top = keRekam(isi.top);
  const topNanti = keRekam(isi.topNanti);
  return {
    ...isiDari(keadaanAwal(A, beda.versi), isi),
    A,
    hop: bacaHop(isi.hop),
    tembok: [null, bacaTembok(isi.tembok, 1), bacaTembok(isi.tembok, 2)],
    rayakanJenis: pilihDari(isi.rayakanJenis, ['menang', 'kalah'] as const, null),
    arus: bacaDaftar(isi.arus, bacaArus),
    acara: bacaDaftar(isi.acara, bacaAcara),
    top: { naik: bacaTop(top.naik), turun: bacaTop(top.turun) },
    topNanti: { naik: bacaTop(topNanti.naik), turun: bacaTop(topNanti.turun) },
    sinema: bacaSinema(isi.sinema),
    antre: bersihAntrean(isi.antre, beda),
    ...beda.bacaPotret?.(isi),
  };
}

/** Takes a snapshot, or a record whose `S` holds one. */
export function dariPotret(ruang: Ruang, masuk: unknown): boolean {
  const { S, J, beda } = ruang;
  const isi = keRekam(keRekam(masuk).S ?? masuk);
  // Classic snapshots carry no `versi`, so a missing one counts as this core's own. A refusal
  // leaves the state untouched.
  if (!potretSah(isi) || (isi.versi ?? beda.versi) !== beda.versi) return false;
  // Written into the same object, since `inti.S` and all parts of the core hold it. The sender
  // maps are new objects, so top lists cached for the old maps no longer apply.
  Object.assign(S, bacaKeadaan(ruang, isi));
  J.setel(S.A);
  return true;
}
