/*
 * Turns what happens in a race into particles, hearts and sounds. Events from `I` trigger effects
 * at once, while `perbarui` watches the state for what has to be noticed by change: a new splash,
 * a new push, the ready count and the delayed winner's sound. It then moves the particles, which
 * `gambar` draws without altering them. The engine follows the race through `GS`, which `perbarui`
 * keeps filled.
 */
import { buatAcakParkMiller } from '../../../shared/acak';
import { TINGKAT_SPLASH } from '../../../shared/dua-kubu';
import { DAFTAR_TIM, perTim, type Tim } from '../../../shared/tim';
import { JEDA_HITUNG_SIAP_DUAKUBU, type PerTim } from '../../dua-kubu/inti';
import { HATI_DUAKUBU } from '../../dua-kubu/sutradara';
import { type Ctx, gambarBintangLomba, gambarElipsLomba, gambarHatiLomba, PUTARAN } from '../../mesin/kanvas';
import type { KeadaanSuara } from '../../mesin/suara';
import { PALET_PACU3 as PALET } from '../palet';
import type { SuaraPacu3 } from '../suara';
import { hewanTingkatDuaKubuPacu3, TINGKAT_EMAS } from './hewan';
import { type KonteksDuaKubuPacu3 as Konteks, splashKini } from './konteks';
import { LAJUR_DUAKUBU_PACU3 as LAJUR, titikPerahu } from './lajur';

/**
 * A piece in flight: its kind, birth and lifetime in seconds, position, velocity and downward
 * acceleration per second, size and colour.
 */
interface Partikel {
  j: 'bulat' | 'bintang' | 'kotak';
  t0: number;
  umur: number;
  x: number;
  y: number;
  vx: number;
  vy: number;
  ay: number;
  r: number;
  w: string;
}

/** Least seconds between two effects of one kind on one boat. */
const JEDA_EFEK = 0.2;
const LAMA_TEGANG = 2.4;
const LAMA_ANGKA_SIAP = 0.9;
const JEDA_JUARA = 0.8;

function buatPartikel({ S, pentas }: Konteks) {
  // The fixed seed repeats the same sequence in each new instance.
  const r = buatAcakParkMiller(7);
  const hidup: Partikel[] = [];

  function sembur(banyak: number, buat: (i: number) => Omit<Partikel, 't0'>) {
    // The preset limits the pieces alive at once. With room for 10, a burst of 18 adds 10; with
    // none left the loop does not run.
    const muat = Math.min(banyak, pentas.preset.partikel - hidup.length);
    for (let i = 0; i < muat; i++) hidup.push({ ...buat(i), t0: S.now });
  }

  // biome-ignore format: a record a burst
  return {
    hidup,
    // `arah` is the horizontal direction: -1 throws the drops to the left, 1 to the right.
    percik: (x: number, y: number, banyak: number, arah = -1) => sembur(banyak, (i) => ({
      j: 'bulat', x, y, vx: arah * (60 + 160 * r()), vy: -(180 + 260 * r()), ay: 900,
      r: 2.5 + 3.5 * r(), w: i % 3 ? PALET.buih : '#BFF3FF', umur: 0.7 + 0.4 * r(),
    })),
    // The stars leave at even angles around a circle, with 120 taken off the vertical speed so
    // that the ring drifts upwards first.
    bintang: (x: number, y: number, banyak: number, warna: readonly string[]) => sembur(banyak, (i) => ({
      j: 'bintang', x, y,
      vx: Math.cos((i / banyak) * PUTARAN) * (180 + 160 * r()),
      vy: Math.sin((i / banyak) * PUTARAN) * (180 + 160 * r()) - 120,
      ay: 420, r: 7 + 5 * r(), w: warna[i % warna.length], umur: 0.9,
    })),
    konfeti: (x: number, y: number, banyak: number, warna: readonly string[]) => sembur(banyak, (i) => ({
      j: 'kotak', x: x + (r() - 0.5) * 300, y, vx: (r() - 0.5) * 260, vy: -(260 + 360 * r()), ay: 520,
      r: 4 + 3 * r(), w: warna[i % warna.length], umur: 1.8 + 0.8 * r(),
    })),
    langkah(dt: number) {
      // Survivors are moved forward in the same array. `tinggal` never passes the reading
      // position, so no unread piece is overwritten, and the array stays the one that was handed
      // out as `hidup`.
      let tinggal = 0;
      for (const satu of hidup) {
        if (S.now - satu.t0 > satu.umur) continue;
        satu.vy += satu.ay * dt;
        satu.x += satu.vx * dt;
        satu.y += satu.vy * dt;
        hidup[tinggal++] = satu;
      }
      hidup.length = tinggal;
    },
  };
}

function gambarEfek(ctx: Ctx, { S, A, T }: Konteks, partikel: readonly Partikel[]) {
  for (const { tim, t0, i } of A.hati) {
    const p = (S.now - t0) / HATI_DUAKUBU.umur;
    if (p < 0 || p > 1) continue;
    ctx.globalAlpha = 1 - p;
    // Rises from 1000 to 120 px above the team's water line, drifting 80 px left and fading on the
    // way.
    gambarHatiLomba(ctx, 600 + 30 * (i % 3) - 80 * p, 1000 - p * (1120 - LAJUR[tim].air), 13, T.P[tim].a);
  }
  for (const { j, t0, umur, x, y, r, w } of partikel) {
    const p = (S.now - t0) / umur;
    // The square keeps a piece strong for long: 0.75 at half its life. A canvas ignores a negative
    // alpha and would keep the previous one, hence the floor at 0.
    ctx.globalAlpha = Math.max(0, 1 - p * p);
    if (j === 'bintang') gambarBintangLomba(ctx, x, y, r, 4 * p, w);
    else if (j === 'bulat') gambarElipsLomba(ctx, x, y, r, r, w);
    else {
      ctx.fillStyle = w;
      ctx.fillRect(x - r, y - 0.6 * r, 2 * r, 1.2 * r);
    }
  }
  ctx.globalAlpha = 1;
}

export type EfekDuaKubuPacu3 = ReturnType<typeof buatVisualDuaKubuPacu3>;

/** Answers the race with spray, stars, hearts and sounds. */
export function buatVisualDuaKubuPacu3(D: Konteks, mesin: SuaraPacu3 | null) {
  const { I, S, A, T, V } = D;
  const partikel = buatPartikel(D);
  /** The race in the shape in which the engine watches a classic one, for its drone and its last music. */
  const GS: KeadaanSuara = {
    fase: 'siap',
    sisa: 10,
    A: { lambatAkhir: 0, skalaLambat: 1 },
    adu: { on: false, lv: 3 },
    host: { keadaan: '' },
  };
  // Starting one pause in the past lets an effect through even at time 0.
  const terakhir = { tahan: perTim(() => -JEDA_EFEK), lepas: perTim(() => -JEDA_EFEK) };
  const aksiLalu: PerTim<object | null> = perTim(() => null);
  let splashLalu: object | null = null;
  let aduSampai = 0;
  let siapLalu = -1;
  let juaraT = 0;

  const bunyi = (kunci: string, kuat = 1) => D.bunyi(kunci, { kuat });
  const xHaluan = (tim: Tim) => titikPerahu(D, tim, 'hidung').x;

  // Tells whether this effect may play for the team now, and if so notes the time; a refused call
  // does not extend the pause.
  function giliran(jenis: keyof typeof terakhir, tim: Tim): boolean {
    // The absolute difference also lets an effect through when the clock has been set back: last
    // at 50 and now at 0 is a gap of 50.
    if (Math.abs(S.now - terakhir[jenis][tim]) < JEDA_EFEK) return false;
    terakhir[jenis][tim] = S.now;
    return true;
  }

  function hitungSiap() {
    // After the opening pause the drum sounds at 0, 0.9 and 1.8 s and the gong at 2.7 s.
    // `siapLalu` keeps each from sounding again in later frames.
    const ke = Math.floor((S.faseT - JEDA_HITUNG_SIAP_DUAKUBU) / LAMA_ANGKA_SIAP);
    if (ke < 0 || ke > 3 || ke === siapLalu) return;
    siapLalu = ke;
    if (ke < 3) bunyi('lpGendang', 0.8);
    else bunyi('lpGong', 1.2);
  }

  function sambutSplash(tingkat: number) {
    const hewan = hewanTingkatDuaKubuPacu3(tingkat);
    bunyi(tingkat >= 8 ? 'lpSplash5' : 'lpSplash4');
    bunyi(hewan.bunyi);
    if (tingkat >= TINGKAT_EMAS && hewan.bunyi2) bunyi(hewan.bunyi2, 0.9);
  }

  function sambutAksi(tim: Tim, tingkat: number) {
    const hewan = hewanTingkatDuaKubuPacu3(tingkat);
    partikel.percik(titikPerahu(D, tim, 'buritanTempel').x, LAJUR[tim].air, 4 + Math.min(10, 2 * tingkat));
    bunyi(hewan.bunyi, 0.5 + 0.08 * Math.min(5, tingkat));
    // Tiers from `TINGKAT_SPLASH` up get only the spray and the first sound here; `sambutSplash`
    // plays the louder ones.
    if (tingkat >= TINGKAT_SPLASH) return;
    if (hewan.bunyi2) bunyi(hewan.bunyi2, 0.6);
    bunyi('lpSplash1', 0.6);
  }

  function perbarui(dt: number) {
    // Changed in place, because the engine was handed this very object.
    GS.fase = S.fase === 'lomba' ? 'main' : S.fase;
    GS.sisa = S.fase === 'lomba' ? S.durasi - S.jam : 10;
    GS.adu.on = S.now < aduSampai;
    if (S.fase === 'siap') hitungSiap();
    const splash = splashKini(D);
    // Compared by identity, so a splash sounds once however many frames it lasts; one marked
    // `berbunyi` stays silent.
    if (splash && splash !== splashLalu && !splash.berbunyi) sambutSplash(splash.tingkat);
    splashLalu = splash;
    for (const tim of DAFTAR_TIM) {
      const aksi = A.aksi[tim];
      if (aksi && aksi !== aksiLalu[tim]) sambutAksi(tim, aksi.tingkat);
      aksiLalu[tim] = aksi;
    }
    // 0 means that nothing is waiting. It is cleared first, so the sound is tried only once.
    if (juaraT && S.now >= juaraT) {
      juaraT = 0;
      if (S.hasil?.podium.length) bunyi('lpJuara');
    }
    partikel.langkah(dt);
  }

  // The engine gets an event source that never fires, so its only news of the race comes through
  // `GS` and the direct calls below.
  mesin?.pasang({ on: () => () => {} }, GS);
  I.on('tahan', ({ kena }) => {
    if (!giliran('tahan', kena)) return;
    bunyi('lpPercik');
    // Most of the spray flies ahead of the bow, and a smaller burst falls back along the hull.
    partikel.percik(xHaluan(kena) - 10, LAJUR[kena].air, 18, 1);
    partikel.percik(xHaluan(kena) - 30, LAJUR[kena].air - 6, 8);
  });
  I.on('lepas', ({ tim }) => {
    if (!giliran('lepas', tim)) return;
    bunyi('lpLenting');
    partikel.bintang(xHaluan(tim) - 120, LAJUR[tim].air - 80, 12, [T.P[tim].b, PALET.emasTerang, PALET.putih]);
  });
  I.on('adu', () => {
    // A further duel moves the end to 2.4 s from now rather than adding to it.
    aduSampai = S.now + LAMA_TEGANG;
    bunyi('lpWus', 0.8);
  });
  I.on('like', () => bunyi('lpPop', 0.4));
  I.on('gabung', () => bunyi('lpPop', 0.6));
  I.on('salip', () => bunyi('lpSalip'));
  I.on('hitung', ({ n }) => {
    // Kept with its start time for the drawing, and cleared when the race ends.
    V.hitung = { n, t0: S.now };
    if (n <= 3) bunyi('lpDetak');
    if (n === 10) mesin?.musikAkhir(true);
  });
  I.on('akhir', ({ hasil: { menang } }) => {
    V.hitung = null;
    mesin?.musikAkhir(false);
    bunyi('lpCekrek');
    bunyi('lpFinis');
    // A draw has no winner and so no confetti.
    if (!menang) return;
    const { a, b } = T.P[menang];
    partikel.konfeti(xHaluan(menang) - 200, LAJUR[menang].air - 120, 60, [a, b, PALET.emas, PALET.putih]);
  });
  I.on('hasil', ({ hasil }) => {
    bunyi(hasil.menang ? 'lpMenang' : 'lpGong');
    juaraT = S.now + JEDA_JUARA;
  });
  // Without this the next round's ready count would be taken as already played.
  I.on('siap', () => {
    siapLalu = -1;
    mesin?.musikAkhir(false);
  });
  // A race that begins anew in its last seconds passes no ready phase.
  I.on('rondeBaru', () => mesin?.musikAkhir(false));

  return {
    GS,
    perbarui,
    gambar: (ctx: Ctx) => gambarEfek(ctx, D, partikel.hidup),
    jumlah: () => partikel.hidup.length,
  };
}
