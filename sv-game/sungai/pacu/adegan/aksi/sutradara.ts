import { type Camera, Group, type Object3D, Vector3 } from 'three';
import type { EntriBusGift } from '../../../../runtime/bus-gift';
import { fmtAngka } from '../../../../shared/angka';
import { ambilMilik } from '../../../../shared/bersih/saring';
import { AKSI_INTI_PACU, type SisiPacu } from '../../../../shared/pacu';
import type { MesinSuara } from '../../../../shared/suara/mesin';
import { ikutkan, sebutPemberi } from '../../../bersama/pemberi';
import { PANJANG_PERAHU_PACU } from '../../tetapan';
import { lakonBono, lakonBuaya, lakonGajah, lakonGajahSederhana, lakonNaga, lakonNagaSederhana } from './lakon-besar';
import { lakonGendang, lakonJaring, lakonLayang, lakonMeriam, lakonSorak } from './lakon-kecil';
import type { EfekAksiPacu, Lakon, LetakPerahu, Panggung } from './panggung';
import { buatHati, buatKilau, buatRiak, buatSemburanPacu } from './percikan';
import { buatGajahPacu, buatNagaPacu, muatModelBuayaPacu, muatModelSatwaPacu } from './satwa';

/** Lifetime in seconds, how many may run at once, and the actor that needs no file. */
const ADEGAN: Readonly<Record<string, readonly [umur: number, batas: number, buat: (P: Panggung) => Lakon]>> = {
  sorak: [1.8, 3, lakonSorak],
  sorakLawan: [1.8, 3, lakonSorak],
  layang: [3.4, 2, lakonLayang],
  gendangPerang: [3.4, 2, lakonGendang],
  meriam: [3.2, 2, lakonMeriam],
  jaring: [3.6, 2, lakonJaring],
  gajah: [3.8, 1, lakonGajahSederhana],
  buayaGigit: [3.8, 1, lakonBuaya],
  bono: [5.4, 1, lakonBono],
  nagaHadang: [5.2, 1, lakonNagaSederhana],
};

/** Gifts of a kind within so many seconds are one scene. */
const JENDELA_GABUNG = 1.2;
/** The part of the window's height below which the controls and the comments lie. */
const KAKI_LABEL = 0.77;
/** How far from the middle a scene still counts as seen; the window ends at 1. */
const TEPI_LABEL = 1.1;

export interface OpsiSutradara {
  scene: Object3D;
  q: { partikel: number };
  suara?: Pick<MesinSuara, 'bunyi'> | null;
  cipratkan(titik: Vector3, kuat: number): void;
  onSorak(tim: SisiPacu, nama: readonly string[]): void;
}

/** The z of each bow, and each lane. */
export type KonteksAksiPacu = Record<'bowK' | 'xK' | 'bowL' | 'xL', number>;

interface LabelAksiPacu {
  x: number;
  y: number;
  teks: string;
  tim: SisiPacu;
  id: string;
}

const perahuDiam = (): LetakPerahu => ({
  x: 0,
  haluan: 0,
  tengah: 0,
  buritan: 0,
  goyang: { roll: 0, yaw: 0, pitch: 0, angkat: 0 },
});

function tempatkan(perahu: LetakPerahu, x: number, haluan: number) {
  const { goyang } = perahu;
  perahu.x = x;
  perahu.haluan = haluan;
  perahu.tengah = haluan + PANJANG_PERAHU_PACU / 2;
  perahu.buritan = haluan + PANJANG_PERAHU_PACU;
  goyang.roll = goyang.yaw = goyang.pitch = goyang.angkat = 0;
}

/** Once it falls, the wave is no longer worth a shot of its own. */
const ombakBerdiri = ({ kind, t }: EfekAksiPacu) => kind === 'bono' && t < 4.5;
const adalah =
  (aksi: string) =>
  ({ kind }: EfekAksiPacu) =>
    kind === aksi;
const [adalahNaga, adalahBuaya, adalahGajah] = ['nagaHadang', 'buayaGigit', 'gajah'].map(adalah);
const diBuritan = ({ kind }: EfekAksiPacu) => kind === 'gajah' || kind === 'buayaGigit' || kind === 'bono';
const diHaluan = ({ kind }: EfekAksiPacu) => kind === 'layang' || kind === 'meriam';

function tampilkan({ benda }: Lakon, tampak: boolean) {
  for (const satu of benda) satu.visible = tampak;
}

/** Plays a short scene on the river for each gift, and tells how it rocks the boats. */
export function buatSutradaraAksiPacu({ scene, q: { partikel }, suara, cipratkan, onSorak }: OpsiSutradara) {
  const grup = new Group();
  const titik = new Vector3();
  const kilau = buatKilau(grup, partikel);
  const riak = buatRiak(grup);
  const P: Panggung = {
    ...{ partikel, dt: 0, T: 0, kawan: perahuDiam(), lawan: perahuDiam() },
    semburan: buatSemburanPacu(Math.max(150, Math.round(700 * partikel))),
    sesekali: (laju) => Math.random() < laju * P.dt,
    guncang(kuat) {
      hasil.guncang = Math.max(hasil.guncang, kuat);
    },
    sorak() {
      hasil.sorak = 1;
    },
    ciprat: (x, y, z, kuat) => cipratkan(titik.set(x, y, z), kuat),
    riak: (x, z, ukuran, lama) => riak.mulai(titik.set(x, 0, z), ukuran, lama),
    kilau: (x, y, z, banyak) => kilau.tabur(titik.set(x, y, z), banyak),
    bunyi: (nama, opsi) => suara?.bunyi(nama, opsi),
  };
  const hasil = { guncang: 0, sorak: 0, goyang: P.kawan.goyang, goyangL: P.lawan.goyang };
  const hati = buatHati(grup, P);
  scene.add(grup.add(P.semburan.p));

  const jalan: EfekAksiPacu[] = [];
  const pemain = new Map<string, Lakon[]>();
  const label: LabelAksiPacu[] = [];
  const kolamLabel: LabelAksiPacu[] = [];
  let jam = 0;

  function rekrut(kind: string, buat: (P: Panggung) => Lakon) {
    const regu = Array.from({ length: ADEGAN[kind][1] }, () => buat(P));
    for (const lakon of regu) {
      tampilkan(lakon, false);
      for (const benda of lakon.benda) grup.add(benda);
    }
    pemain.set(kind, regu);
  }
  for (const [kind, [, , buat]] of Object.entries(ADEGAN)) rekrut(kind, buat);

  async function muatSatwa() {
    const [{ gajah, naga }, buaya] = await Promise.all([muatModelSatwaPacu(), muatModelBuayaPacu()]);
    if (gajah) rekrut('gajah', () => lakonGajah(P, buatGajahPacu(gajah)));
    if (naga) rekrut('nagaHadang', () => lakonNaga(P, buatNagaPacu(naga)));
    if (buaya) rekrut('buayaGigit', () => lakonBuaya(P, buaya));
  }

  function akhiri(efek: EfekAksiPacu) {
    jalan.splice(jalan.indexOf(efek), 1);
    tampilkan(efek.lakon, false);
  }

  function lahirkan(kind: string, tim: SisiPacu, sejenis: EfekAksiPacu[]): EfekAksiPacu {
    const [umur, batas] = ADEGAN[kind];
    if (sejenis.length >= batas) akhiri(sejenis[0]);
    const lakon = pemain.get(kind)!.find((calon) => jalan.every((efek) => efek.lakon !== calon))!;
    const anchor = new Vector3(Number.NaN);
    const efek = {
      kind,
      id: `${kind}${jam}`,
      tim,
      n: 0,
      nama: '',
      per: new Map<string, number>(),
      teks: '',
      lahir: jam,
      t: 0,
      umur,
      kuat: 1,
      anchor,
      lakon,
    };
    tampilkan(lakon, true);
    lakon.mulai();
    jalan.push(efek);
    return efek;
  }

  function mulai({ kind, n, names, per }: Pick<EntriBusGift, 'kind' | 'n' | 'names' | 'per'>) {
    const tim = ambilMilik(AKSI_INTI_PACU, kind)?.g;
    if (!tim || !pemain.has(kind)) return;
    const sejenis = jalan.filter((efek) => efek.kind === kind);
    const efek = sejenis.find(({ lahir }) => jam - lahir < JENDELA_GABUNG) ?? lahirkan(kind, tim, sejenis);
    efek.n += n;
    ikutkan(efek, { per });
    efek.kuat = Math.min(3, 1 + Math.log10(efek.n));
    // A team's call may play in the same scene, but is none of their gifts.
    const gift = [...efek.per.values()].reduce((jumlah, satu) => jumlah + satu, 0);
    const banyak = gift || efek.n;
    efek.teks =
      (gift ? sebutPemberi(efek) : names.join(', ') || 'Penonton') + (banyak > 1 ? ` ×${fmtAngka(banyak)}` : '');
    if (kind === 'sorak' || kind === 'sorakLawan') onSorak(tim, names);
  }

  /** The record that it returns is the same one every frame. */
  function update(dt: number, waktu: number, { bowK, xK, bowL, xL }: KonteksAksiPacu) {
    jam += dt;
    P.dt = dt;
    P.T = waktu;
    tempatkan(P.kawan, xK, bowK);
    tempatkan(P.lawan, xL, bowL);
    hasil.guncang = hasil.sorak = 0;
    hati.step(dt);
    for (let i = jalan.length - 1; i >= 0; i--) {
      const efek = jalan[i];
      efek.t += dt;
      if (efek.t >= efek.umur) akhiri(efek);
      else efek.lakon.langkah(efek, efek.t / efek.umur);
    }
    P.semburan.langkah(dt);
    kilau.step(dt);
    riak.step(dt);
    return hasil;
  }

  function daftarLabel(camera: Camera): readonly LabelAksiPacu[] {
    label.length = 0;
    for (const { anchor, teks, tim, id } of jalan) {
      const { x, y, z } = titik.copy(anchor).project(camera);
      // An anchor that is not set yet is nowhere, and fails as well.
      if (!(z <= 1 && Math.abs(x) <= TEPI_LABEL && Math.abs(y) <= TEPI_LABEL)) continue;
      kolamLabel[label.length] ??= { x, y, teks, tim, id };
      const satu = kolamLabel[label.length];
      satu.x = (x + 1) / 2;
      satu.y = Math.min(KAKI_LABEL, (1 - y) / 2);
      satu.teks = teks;
      satu.tim = tim;
      satu.id = id;
      label.push(satu);
    }
    return label;
  }

  return {
    siap: muatSatwa(),
    grup,
    mulai,
    update,
    label: daftarLabel,
    like: hati.kirim,
    count: () => jalan.length,
    /** Whether a scene plays at the Kawan boat's stern. */
    diBuritan: () => jalan.some(diBuritan),
    /** Whether one plays ahead of the bows. */
    diHaluan: () => jalan.some(diHaluan),
    adaNaga: () => jalan.some(adalahNaga),
    adaBuaya: () => jalan.some(adalahBuaya),
    adaGajah: () => jalan.some(adalahGajah),
    /** Whether a wave stands that the camera may turn to: not while the dragon stands ahead. */
    adaOmbak: () => jalan.some(ombakBerdiri) && !jalan.some(adalahNaga),
    taburKilau: kilau.tabur,
    riak: riak.mulai,
  };
}
