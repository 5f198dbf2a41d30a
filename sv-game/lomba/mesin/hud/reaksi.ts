/*
 * Turns the race core's events into what viewers see and hear: banners, sounds, camera moments,
 * particles and the photo finish. The two listener-installing functions are meant to run once per
 * stage, since each call subscribes again. Listeners write to the stage's shared state, which the
 * drawing code reads by time stamp, while later effects go through `jadwalVisualLomba`. The photo
 * links the parts: it clears the banners, holds back new ones, and the result's celebration waits
 * until it has ended.
 */
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import {
  kilatLayarLomba,
  konfetiLomba,
  letuskanKembangApiLomba,
  momenKameraLomba,
  type OpsiSemburLomba,
  semburPartikelLomba,
  tanpaJatahPartikelLomba,
} from '../efek';
import type { HasilLomba } from '../inti';
import { bunyiLomba, jadwalVisualLomba, type PentasLomba, type Titik } from '../pentas';
import { DURASI_FOTO_LOMBA, DURASI_PIALA_LOMBA, LEBAR_PANGGUNG_LOMBA, NAMA_ADU_LOMBA } from '../tetapan';
import { type OpsiSpanduk, tambahSpandukLomba } from './spanduk';

const X_TENGAH = LEBAR_PANGGUNG_LOMBA / 2;

/**
 * A level without a name of its own falls back to PANAS.
 */
const teksAdu = (level: number) => `ADU KUAT · ${NAMA_ADU_LOMBA[level] || 'PANAS'}!`;

/** The next win of either team brings it the trophy. */
const penentuPiala = ({ keadaan: { A, piala } }: PentasLomba) =>
  A.seriPiala > 0 && DAFTAR_TIM.every((sisi) => piala.seri[sisi] === A.seriPiala - 1);

/**
 * Priorities decide what shows when banners overlap, and hidden ones keep ageing. An overtake
 * (priority 4, 1.6 s) raised together with a streak (priority 3, 1.5 s) hides it for its whole
 * life. Banners without `dur` last 1.4 s.
 */
function dengarSpanduk(pentas: PentasLomba) {
  const { inti } = pentas.konteks;
  const { palet, warnaTim, teks, hud } = pentas.rupa;
  const spanduk = (isi: string, opsi: OpsiSpanduk) => tambahSpandukLomba(pentas, isi, opsi);
  // The subtitle appears when both teams are one win short: with `seriPiala` at 3, both must stand
  // at 2.
  inti.on('siap', ({ ronde }) =>
    spanduk(`LOMBA ${ronde}`, { sub: penentuPiala(pentas) ? 'LOMBA PENENTU PIALA' : '', prio: 2, dur: 1.6 }),
  );
  inti.on('rondeBaru', ({ lanjut, ronde }) => {
    if (lanjut) spanduk(`LOMBA ${ronde} · LANJUTAN`, { prio: 3 });
  });
  inti.on('aduMulai', ({ level }) => spanduk(teksAdu(level), { sub: hud.teks.adu, prio: 3 }));
  // Same priority as the banner of the clash's start, so this one takes over because it is
  // younger.
  inti.on('aduLevel', ({ level }) => spanduk(teksAdu(level), { sub: hud.teks.adu, prio: 3, dur: 1.2 }));
  inti.on('salip', ({ tim, nama }) => spanduk('SALIP!', { sub: nama, warna: warnaTim[tim].terang, prio: 4, dur: 1.6 }));
  inti.on('akhirMulai', () =>
    spanduk(`${pentas.keadaan.A.hitungAkhir} DETIK TERAKHIR`, { warna: palet.emasTerang, prio: 4, dur: 1.2 }),
  );
  inti.on('gelar', ({ ambang }) =>
    spanduk(`${hud.teks.rantai} ×${ambang} · ${teks.gelar[ambang]}`, { prio: 2, dur: 1.2 }),
  );
  inti.on('rekor', ({ rantai }) => spanduk(`REKOR BARU ×${rantai}!`, { warna: palet.emasTerang, prio: 2 }));
  inti.on('beruntun', ({ sisi, n }) =>
    spanduk(`×${n} BERUNTUN`, { sub: `Tim ${teks.labelTim[sisi]}`, warna: warnaTim[sisi].terang, prio: 3, dur: 1.5 }),
  );
  inti.on('sesiBaru', () => spanduk('LIVE BARU', { sub: 'Piala & papan malam ini mulai dari nol' }));
}

function mulaiFotoFinis(pentas: PentasLomba, hasil: HasilLomba) {
  const { keadaan, rupa } = pentas;
  const selisih = Math.abs(hasil.gapPersis);
  // Counts the limits reached, giving an index for both label and zoom. A gap of -12.4 becomes
  // 12.4, passes 1 but not 25, and gives 1: FOTO FINIS! with the middle zoom. From 25 m on the
  // label is empty.
  const tingkat = Number(selisih >= 1) + Number(selisih >= 25);
  const label = ['NYARIS!', 'FOTO FINIS!', ''][tingkat];
  // Old banners go before the photo is set. Those raised during it get a negative age until
  // `LAMA_FINIS` has passed, and `spandukTampil` skips them until then.
  keadaan.spanduk.length = 0;
  keadaan.foto = {
    t0: keadaan.now,
    h: hasil,
    zoom: rupa.hud.zoomFoto[tingkat],
    label,
    beku: null,
    atas: 280,
    bawah: 535,
  };
  kilatLayarLomba(pentas, 0.9);
  bunyiLomba(pentas, rupa.hud.bunyi.foto);
}

function dengarPerayaan(pentas: PentasLomba) {
  const { palet, warnaTim, hud } = pentas.rupa;
  pentas.konteks.inti.on('piala', ({ sisi }) =>
    jadwalVisualLomba(pentas, 2, () => {
      const { utama, terang } = warnaTim[sisi];
      momenKameraLomba(pentas, 'piala', { dur: DURASI_PIALA_LOMBA });
      const warna = sisi === 'maju' ? [utama, palet.emas, terang] : [utama, terang, palet.emas];
      letuskanKembangApiLomba(pentas, X_TENGAH, 520, 3, warna);
      bunyiLomba(pentas, hud.bunyi.piala);
    }),
  );
  // The delay is slightly longer than the trophy's 2, so if both events come together the trophy's
  // fireworks go up first.
  pentas.konteks.inti.on('juara', () =>
    jadwalVisualLomba(pentas, 2.2, () => {
      letuskanKembangApiLomba(pentas, X_TENGAH, 460, 4);
      bunyiLomba(pentas, hud.bunyi.juara);
    }),
  );
}

/** What every race shows and plays on its core's events: banners, countdowns, the photo finish, fireworks. */
export function pasangReaksiLomba(pentas: PentasLomba) {
  const { keadaan } = pentas;
  const { inti } = pentas.konteks;
  const { bunyi } = pentas.rupa.hud;
  // Before the new race's banner is raised, which would wait for the photo.
  inti.on('siap', () => {
    keadaan.foto = null;
  });
  // Has to stay below the listener that clears the photo: this adds its own for the same event,
  // and the order of subscribing is what makes the photo go first.
  dengarSpanduk(pentas);
  dengarPerayaan(pentas);
  inti.on('siapHitung', ({ n }) => {
    // The number is stored with its moment, so that the drawing can work out how long it has been
    // up.
    keadaan.siapAngka = { n, t: keadaan.now };
  });
  inti.on('hitung', ({ n }) => {
    keadaan.hitungV = { n, t: keadaan.now };
    // Every count is stored for display, but a count from 5 ticks only from 3 on.
    if (n <= 3) bunyiLomba(pentas, bunyi.detak);
  });
  // The banner for this event comes from `dengarSpanduk`; here it gets only its camera moment. The
  // streak below likewise gets only its sound.
  inti.on('salip', ({ tim }) => momenKameraLomba(pentas, 'salip', { tim }));
  inti.on('beruntun', () => bunyiLomba(pentas, bunyi.beruntun));
  inti.on('finis', ({ hasil }) => mulaiFotoFinis(pentas, hasil));
}

/** A race in which the runners answer the result until the next one is made ready. */
type PentasBereaksi = PentasLomba & { keadaan: { reaksi: { jenis: HasilLomba['hasil']; t0: number } | null } };

/** When the photo is over, the result gets its reaction, its sound and confetti from `tempat`. */
export function dengarHasilLomba(pentas: PentasBereaksi, tempat: (jenis: HasilLomba['hasil']) => Titik) {
  const { keadaan } = pentas;
  const { inti } = pentas.konteks;
  const { palet, warnaTim, hud } = pentas.rupa;
  const { maju, mundur } = warnaTim;
  // Results are told from the side of `maju`: a win wears its colours, a loss those of `mundur`,
  // and a draw mixes both.
  const warna = {
    menang: [maju.utama, maju.terang, palet.emas],
    kalah: [mundur.utama, mundur.terang, palet.putih],
    seri: [maju.utama, mundur.utama, palet.emas],
  };

  function rayakan(jenis: HasilLomba['hasil']) {
    // The streamer may have started the next race during the photo.
    if (keadaan.fase !== 'finis' && keadaan.fase !== 'hasil') return;
    // The place is asked for only now, after the photo, so it can follow where things stand at the
    // celebration.
    const { x, y } = tempat(jenis);
    keadaan.reaksi = { jenis, t0: keadaan.now };
    tanpaJatahPartikelLomba(pentas, () => konfetiLomba(pentas, x, y, 60, warna[jenis]));
    bunyiLomba(pentas, hud.bunyi.hasil[jenis]);
  }

  // Clears the last race's reaction. A celebration still scheduled is not cancelled here; the
  // phase check in `rayakan` stops it from setting a new one in the next race.
  inti.on('siap', () => {
    keadaan.reaksi = null;
  });
  for (const jenis of ['menang', 'kalah', 'seri'] as const) {
    // The result is known at once, but its celebration is put off for the length of the photo.
    inti.on(jenis, () => jadwalVisualLomba(pentas, DURASI_FOTO_LOMBA, () => rayakan(jenis)));
  }
}

const BINTANG_ADU: OpsiSemburLomba = { j: 'bintang', v0: 220, v1: 520, ay: 400, u0: 5, u1: 10 };

/** The stars of a clash that breaks through. */
export function semburBintangAduLomba(pentas: PentasLomba, pemenang: Tim | 'seri', { x, y }: Titik, depan = false) {
  const { palet, warnaTim } = pentas.rupa;
  // A draw has no colour of its own and takes the light tone of `maju`.
  const w = [palet.emas, palet.putih, warnaTim[pemenang === 'mundur' ? 'mundur' : 'maju'].terang];
  // Colours and depth go into a fresh record, so the shared `BINTANG_ADU` stays unchanged between
  // bursts.
  semburPartikelLomba(pentas, x, y, 14, { ...BINTANG_ADU, w, depan });
}

/** Tells the viewers that a reloaded page goes on where it was. */
export function umumkanLanjutLomba(pentas: PentasLomba) {
  // At priority 2 it gives way to a clash or overtake raised meanwhile, and may run out behind it.
  tambahSpandukLomba(pentas, 'LANJUT', { sub: `Lomba ${pentas.keadaan.ronde} dilanjutkan`, prio: 2, dur: 1.6 });
}
