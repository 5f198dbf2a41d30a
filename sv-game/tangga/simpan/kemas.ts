import { buatPeta, type Peta } from '../../runtime/keadaan/jepit';
import { AKSI_TANGGA } from '../../shared/tangga/aksi';
import type { PerSisi, Sisi } from '../../shared/tangga/sisi';
import { durEntri, tanggaEntri } from '../inti/antrean';
import { TANPA_NAMA } from '../inti/keadaan-awal';
import type { HitungPuncak, JenisHasil, KeadaanInti, PodiumRondeM, Sumbangan } from '../inti/tipe';
import { kindMelayangDariLajur, sisiLajur } from '../lajur';
import type { KartuTersimpan } from '../splash/potret';
import { LANGKAH_DT } from '../tetapan';

// A round in terms that both versions understand.

const BAWA_MAKS = 200;
const NAMA_GABUNGAN = 'penonton dkk';

/** A push that has not finished: `tangga` steps are still to flow, over `dur` seconds. */
export interface SisaBawa {
  sisi: Sisi;
  nama: string;
  av: string;
  /** The classic version names a kind, the melayang version an id. */
  kind?: string;
  km?: string;
  /** Of one push of the action. */
  koin: number;
  tangga: number;
  dur: number;
  gratis: boolean;
  like: boolean;
}

export interface DataBawa
  extends Pick<KeadaanInti, 'pos' | 'win' | 'streak' | 'ronde' | 'koin' | 'rayakan' | 'sisaGeser'> {
  tembok: [number, number];
  top: PerSisi<Peta<Sumbangan>>;
  topNanti: PerSisi<Peta<Sumbangan>>;
  rayakanJenis: JenisHasil | null;
  hitung: Omit<HitungPuncak, 'pulsa'>;
  sisa: SisaBawa[];
  podium?: Pick<PodiumRondeM, 'jenis' | 'ronde' | 'tiga' | 'kuasaiBawa'>;
  kuasaiBawa?: PerSisi;
  /** Who still has to be read. */
  kartu?: KartuTersimpan[];
}

function gabungkanSisa(daftar: readonly SisaBawa[]): SisaBawa {
  const [{ sisi, km = '', kind = '', koin, like }] = daftar;
  const jumlah = (medan: 'tangga' | 'dur') => daftar.reduce((total, satu) => total + satu[medan], 0);
  return {
    ...{ sisi, nama: NAMA_GABUNGAN, av: '', km, kind, koin, tangga: jumlah('tangga'), dur: jumlah('dur') },
    ...{ gratis: daftar.every(({ gratis }) => gratis), like },
  };
}

/** Keeps the list within its cap: the actions share the places evenly, and what an action has beyond them becomes one push. */
export function rapikanSisa(daftar: SisaBawa[]): SisaBawa[] {
  if (daftar.length <= BAWA_MAKS) return daftar;
  const kelompok = new Map<string, { isi: SisaBawa[]; jatah: number }>();
  for (const satu of daftar) {
    const kunci = [satu.sisi, satu.km, satu.kind, satu.like].join('|');
    const { isi, jatah } = kelompok.get(kunci) ?? { isi: [], jatah: 0 };
    isi.push(satu);
    kelompok.set(kunci, { isi, jatah });
  }
  const semua = [...kelompok.values()];
  // There are more entries than places, so some group always takes one.
  for (let bebas = BAWA_MAKS - semua.length, giliran = 0; bebas > 0; giliran++) {
    const satu = semua[giliran % semua.length];
    if (satu.jatah === satu.isi.length) continue;
    satu.jatah++;
    bebas--;
  }
  return semua.flatMap(({ isi, jatah }) =>
    jatah < isi.length ? [...isi.slice(0, jatah), gabungkanSisa(isi.slice(jatah))] : isi,
  );
}

/** The running flows, then the pushes that are about to hit, then the queues. */
function semuaSisa({ arus, acara, antre, A, versi }: KeadaanInti): SisaBawa[] {
  const aksi = (akey: string, kind: string, km?: string) =>
    versi === 'melayang' ? { km: km ?? kindMelayangDariLajur(akey) } : { kind };
  const mengalir = arus.map(({ sisi, nama, av = '', akey, kind, km, koin, sisa, n, k }) => ({
    ...{ sisi, nama, av, ...aksi(akey, kind, km), koin, tangga: sisa, dur: Math.max(1, n - k) * LANGKAH_DT },
    ...{ gratis: false, like: AKSI_TANGGA[akey]?.khusus === true },
  }));
  const melayang = acara
    .filter(({ jenis }) => jenis === 'kena')
    .map(({ g: { sisi, nama, av, per, akey, kind, km, koin, jumlah, dur, gratis, like } }) => ({
      ...{ sisi, nama, av: av || (per[nama]?.av ?? ''), ...aksi(akey, kind, km) },
      ...{ koin, tangga: jumlah, dur, gratis, like },
    }));
  const menunggu = Object.entries(antre).flatMap(([akey, { daftar }]) =>
    daftar.map((entri) => {
      const { nama, per, kind, koin, gratis, like } = entri;
      return {
        ...{ sisi: sisiLajur(akey), nama, av: per[nama]?.av ?? '', ...aksi(akey, kind, kind) },
        ...{ koin, tangga: tanggaEntri(entri), dur: durEntri(entri, A.lajuMaks), gratis, like },
      };
    }),
  );
  return [...mengalir, ...melayang, ...menunggu]
    .filter(({ tangga }) => tangga > 1e-9)
    .map((sisa) => ({ ...sisa, nama: sisa.nama || TANPA_NAMA }));
}

function salinTop({ naik, turun }: PerSisi<Peta<Sumbangan>>): PerSisi<Peta<Sumbangan>> {
  const salin = (top: Peta<Sumbangan>) => {
    const hasil = buatPeta<Sumbangan>();
    for (const [nama, { koin, tangga }] of Object.entries(top)) hasil[nama] = { koin, tangga };
    return hasil;
  };
  return { naik: salin(naik), turun: salin(turun) };
}

function milikMelayang({ podium, kuasaiBawa }: KeadaanInti): Pick<DataBawa, 'podium' | 'kuasaiBawa'> {
  if (!podium) return { kuasaiBawa };
  return {
    podium: { jenis: podium.jenis, ronde: podium.ronde, tiga: podium.tiga, kuasaiBawa: podium.kuasaiBawa },
    kuasaiBawa,
  };
}

/** Packs the state of either version's core, to be stored at once. */
export function kemasBawa(S: KeadaanInti): DataBawa {
  const { pos, win, streak, ronde, tembok, koin, hitung, sisaGeser } = S;
  const rayakan = Math.max(0, S.rayakan);
  return {
    ...{ pos, win, streak, ronde },
    tembok: [tembok[1].hp, tembok[2].hp],
    ...{ koin, top: salinTop(S.top), topNanti: salinTop(S.topNanti), rayakan },
    rayakanJenis: rayakan > 0 ? (S.rayakanJenis ?? 'menang') : null,
    ...{ hitung: { aktif: hitung.aktif, angka: hitung.angka, t: hitung.t }, sisaGeser },
    sisa: rapikanSisa(semuaSisa(S)),
    ...(S.versi === 'melayang' && milikMelayang(S)),
  };
}
