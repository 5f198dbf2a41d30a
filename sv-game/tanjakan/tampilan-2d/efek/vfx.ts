/*
 * Keeps the short-lived effects of a round in three pools: particles, sprite effects and rockets.
 * The calls that start an effect only fill the pools; `perbarui` ages, moves and removes what is
 * in them, and `gambar` paints them without changing them. A rocket near its peak is turned into
 * particles. The quality is read from `R` again at each call, so a change of it counts from the
 * next effect on. Times are in seconds, places in canvas pixels.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { SEPUTARAN } from '../../../runtime/kanvas/jalur';
import { acakAntara, acakSekitar } from '../../../shared/acak';
import { ambilMilik, jepit } from '../../../shared/bersih/saring';
import type { Tim } from '../../../shared/tim';
import { type Ctx, gambarEfekFx, lingkaran } from '../kuas';
import type { LayarEfek } from './tipe';
import { gambarKilauLayar, gambarPartikelVfx, gambarSorot, type PartikelVfx } from './vfx-lukis';

/** How many particles and sprite effects live at once, whether spotlights shine, and the rockets of a win. */
const KUALITAS_VFX = {
  rendah: { p: 70, f: 6, sorot: false, roket: 3 },
  sedang: { p: 180, f: 14, sorot: true, roket: 6 },
  tinggi: { p: 360, f: 26, sorot: true, roket: 9 },
} as const;

/** px/s². */
const GRAVITASI_VFX = 1500;
const WARNA_MUNDUR_VFX = '#A45BE0';
const WARNA_CINCIN = { maju: '#36B35A', mundur: WARNA_MUNDUR_VFX };
const WARNA_BARA = { maju: '#FFE27A', mundur: '#E4B4FF' };
const WARNA_SERPIH = ['#5B4A3A', '#8C7B66', '#3E3A36', '#C9B79A'];
const WARNA_ROKET = ['#FFD23F', '#FF5A4A', '#3FA9F5', '#36B35A', '#E46BFF', '#FFFFFF'];
/** The hit-stop by the impact's level. */
const LAMBAT_BENTURAN: Readonly<Record<number, readonly [skala: number, detik: number]>> = {
  4: [0.06, 0.08],
  5: [0.04, 0.14],
};
/**
 * Canvas y grows downwards, so a negative angle points up.
 */
const KE_ATAS = -Math.PI / 2;

interface EfekSprite {
  nama: string;
  x: number;
  y: number;
  ukuran: number;
  umur: number;
  alfa: number;
  arah: number;
  vx: number;
  vy: number;
  t: number;
}

/** A negative `t` is its wait before the launch. */
interface Roket {
  x: number;
  y: number;
  vy: number;
  t: number;
  warna: string;
}

interface OpsiVfx {
  R: LayarEfek;
  /** Canvas y of the ground on which chips bounce. */
  tanah?: () => number;
  gerakLambat?: (skala: number, detik: number) => void;
}

const melaju = (sudut: number, laju: number) => ({ vx: laju * Math.cos(sudut), vy: laju * Math.sin(sudut) });

/**
 * The oldest sits at the front and goes first. A loop is needed because `maks` can drop between
 * two calls, when the quality is lowered, and a single shift would then leave the pool too full.
 */
function masukkan<T>(kolam: T[], maks: number, baru: T) {
  while (kolam.length >= maks) kolam.shift();
  kolam.push(baru);
}

/** The short effects in canvas space: rams, tyre dust, and the end of a round. The oldest make room for the newest. */
export function buatVfx({ R, tanah = () => 0.62 * R.H, gerakLambat }: OpsiVfx) {
  const partikel: PartikelVfx[] = [];
  const sprite: EfekSprite[] = [];
  const roket: Roket[] = [];
  const kilau = { kuat: 0, tim: 'maju' as Tim };
  let sorot = 0;

  // A quality without an entry of its own gets the budget of `sedang`.
  const jatah = () => ambilMilik(KUALITAS_VFX, R.kualitas) ?? KUALITAS_VFX.sedang;
  const rendah = () => R.kualitas === 'rendah';

  // `isi` is spread last, so whatever the caller names wins over the zeros. `putar` does the same
  // with `lain`.
  function lepas(isi: Pick<PartikelVfx, 'jenis' | 'x' | 'y' | 'umur' | 'ukuran' | 'warna'> & Partial<PartikelVfx>) {
    masukkan(partikel, jatah().p, { vx: 0, vy: 0, t: 0, r: 0, vr: 0, ...isi });
  }

  function putar(nama: string, x: number, y: number, ukuran: number, umur: number, lain?: Partial<EfekSprite>) {
    masukkan(sprite, jatah().f, { nama, x, y, ukuran, umur, alfa: 1, arah: 1, vx: 0, vy: 0, t: 0, ...lain });
  }

  // At level 5 this throws 9 + 30 = 39 streaks and 4 + 15 = 19 chips, in low quality 20 and 7.
  // `arah` tilts the streaks by 0.6 rad towards the side of the push, while the chips fly evenly
  // to both sides.
  function hamburkan(x: number, y: number, d: number, arah: number) {
    for (let i = rendah() ? 5 + 3 * d : 9 + 6 * d; i > 0; i--) {
      const gerak = melaju(KE_ATAS + acakSekitar(1.1) + 0.6 * arah, acakAntara(380, 640 + 160 * d));
      const warna = i % 3 ? '#FFD86A' : '#FFFFFF';
      lepas({ jenis: 'percik', x, y, ...gerak, umur: acakAntara(0.35, 0.7), ukuran: acakAntara(2, 4.5), warna });
    }
    for (let i = rendah() ? 2 + d : 4 + 3 * d; i > 0; i--) {
      const gerak = { ...melaju(KE_ATAS + acakSekitar(0.9), acakAntara(260, 460 + 90 * d)), vr: acakSekitar(9) };
      const warna = WARNA_SERPIH[i % WARNA_SERPIH.length];
      lepas({ jenis: 'serpih', x, y, ...gerak, umur: acakAntara(1.1, 1.7), ukuran: acakAntara(3, 6 + d), warna });
    }
  }

  function benturan(x: number, y: number, level = 1, tim: Tim = 'maju', arah = 1) {
    // A level of 0, NaN or a fraction below 1 counts as 1. The upper limit matters too:
    // LAMBAT_BENTURAN has entries for 4 and 5 only, and it is spread below for every d from 4 on.
    const d = jepit(Math.trunc(level) || 1, 1, 5);
    lepas({ jenis: 'cincin', x, y, umur: 0.35 + 0.06 * d, ukuran: 40 + 34 * d, warna: WARNA_CINCIN[tim] });
    if (d >= 2) putar('gelombang-kejut', x, y, 70 + 40 * d, 0.45);
    hamburkan(x, y, d, arah);
    // One puff at level 1, two at 2 and 3, three at 4 and 5; low quality has none below level 3.
    const debu = rendah() && d < 3 ? 0 : Math.min(3, 1 + Math.floor(d / 2));
    for (let i = 0; i < debu; i++) {
      // Dust trails behind the push, each further puff starting farther back and drifting away
      // faster.
      const hanyut = { alfa: 0.85, vx: -arah * (40 + 20 * i), vy: -12, arah: -arah };
      putar('debu-ban', x - arah * (20 + 26 * i), y + 8, 70 + 22 * d + 14 * i, 0.9 + 0.15 * i, hanyut);
    }
    if (d >= 4) {
      putar(d === 5 ? 'ledakan-b' : 'ledakan', x, y - 10, 110 + 30 * d, 0.55);
      gerakLambat?.(...LAMBAT_BENTURAN[d]);
    }
    // A weak ram must not dim a stronger glow that still shines, yet the colour goes over to the
    // latest side.
    kilau.kuat = Math.max(kilau.kuat, 0.12 + 0.07 * d);
    kilau.tim = tim;
  }

  function beruntun(x: number, y: number, tim: Tim = 'maju') {
    putar('kilau-bintang', x, y - 30, 70, 0.6);
    for (let i = rendah() ? 6 : 14; i > 0; i--) {
      const gerak = { x: x + acakSekitar(30), y, vx: acakSekitar(45), vy: -acakAntara(120, 280) };
      lepas({
        jenis: 'bara',
        ...gerak,
        umur: acakAntara(0.8, 1.4),
        ukuran: acakAntara(2, 4.5),
        warna: WARNA_BARA[tim],
      });
    }
  }

  function finis(menang = true) {
    const { W, H } = R;
    if (!menang) {
      for (const x of [0.3, 0.5, 0.7]) putar('asap-hitam', x * W, 0.5 * H, 220, 1.6, { alfa: 0.8, vy: -20 });
      return;
    }
    sorot = 5;
    // The negative `t` staggers the launches: of six rockets the last leaves 5 × 0.28 = 1.4 s
    // after the first. They are pushed without `masukkan`, so a second win adds its rockets to
    // those still flying.
    for (let i = 0; i < jatah().roket; i++) {
      const warna = WARNA_ROKET[i % WARNA_ROKET.length];
      roket.push({ x: W * acakAntara(0.12, 0.88), y: 0.62 * H, vy: -acakAntara(700, 1000), t: -0.28 * i, warna });
    }
    for (let i = 0; i < (rendah() ? 2 : 4); i++) putar('konfeti', W * (0.2 + 0.2 * i), 0.32 * H, 260, 1.6 + 0.2 * i);
  }

  function debuBan(x: number, y: number, arah: number, kuat = 1) {
    if (rendah() && Math.random() < 0.6) return;
    putar('debu-ban', x, y, 40 + 50 * kuat, 0.8, { alfa: 0.6 * kuat, vx: -60 * arah, vy: -10 });
  }

  function gerakkan(p: PartikelVfx, dt: number) {
    if (p.jenis === 'percik') p.vy += 0.6 * GRAVITASI_VFX * dt;
    else if (p.jenis === 'serpih') p.vy += GRAVITASI_VFX * dt;
    else if (p.jenis !== 'cincin') {
      p.vy += (p.jenis === 'bara' ? -40 : 0.35 * GRAVITASI_VFX) * dt;
      // Drag of about 2% a frame at 60 frames a second. The factor stays positive as long as `dt`
      // is below 0.83 s.
      p.vx *= 1 - 1.2 * dt;
    }
    p.x += p.vx * dt;
    p.y += p.vy * dt;
    p.r += p.vr * dt;
    // A chip bounces only while it is moving down. Without the test of `vy`, one that has just
    // turned back at the ground could be turned again and stick there. A fall at 500 px/s comes
    // back up at 210.
    if (p.jenis !== 'serpih' || p.vy <= 0 || p.y <= tanah()) return;
    p.y = tanah();
    p.vy *= -0.42;
    p.vx *= 0.7;
    p.vr *= 0.6;
  }

  function letuskan({ x, y, warna }: Roket) {
    const banyak = rendah() ? 18 : 40;
    for (let i = 0; i < banyak; i++) {
      // Even angles with random speeds make a round but ragged burst: 40 sparks stand 9° apart.
      const gerak = melaju((SEPUTARAN * i) / banyak, acakAntara(220, 380));
      lepas({ jenis: 'kembang', x, y, ...gerak, umur: acakAntara(1.1, 1.5), ukuran: 2.5, warna });
    }
    if (!rendah()) putar('kilau-bintang', x, y, 120, 0.5);
  }

  function perbarui(dt: number) {
    kilau.kuat = Math.max(0, kilau.kuat - 2.4 * dt);
    sorot -= dt;
    // Backwards, since `splice` moves the later entries down and a forward loop would skip one
    // after each removal.
    for (let i = partikel.length - 1; i >= 0; i--) {
      partikel[i].t += dt;
      if (partikel[i].t >= partikel[i].umur) partikel.splice(i, 1);
      else gerakkan(partikel[i], dt);
    }
    for (let i = sprite.length - 1; i >= 0; i--) {
      const f = sprite[i];
      f.t += dt;
      f.x += f.vx * dt;
      f.y += f.vy * dt;
      if (f.t >= f.umur) sprite.splice(i, 1);
    }
    for (let i = roket.length - 1; i >= 0; i--) {
      const satu = roket[i];
      satu.t += dt;
      if (satu.t < 0) continue;
      satu.vy += 0.5 * GRAVITASI_VFX * dt;
      satu.y += satu.vy * dt;
      // Up is negative, so this is true once the climb has slowed to below 60 px/s. At 750 px/s² a
      // launch at 1000 px/s takes about 1.25 s to get there. The particle loop has already run, so
      // the new sparks start to move in the next call.
      if (satu.vy > -60) letuskan(roket.splice(i, 1)[0]);
    }
  }

  function gambar(ctx: Ctx) {
    if (sorot > 0 && jatah().sorot) gambarSorot(ctx, R, sorot);
    for (const { nama, x, y, ukuran, t, umur, alfa, arah } of sprite) {
      // Full strength until the last quarter of a second, then a linear fade.
      gambarEfekFx(ctx, nama, x, y, ukuran, t / umur, alfa * jepitSatu((umur - t) / 0.25), 0, arah);
    }
    // The particle painter leaves its own alpha behind, so the restore is what lets the rockets be
    // drawn at full strength.
    ctx.save();
    ctx.lineCap = 'round';
    for (const p of partikel) gambarPartikelVfx(ctx, p);
    ctx.restore();
    for (const { x, y, t, warna } of roket) if (t >= 0) lingkaran(ctx, x, y, 3, warna);
    gambarKilauLayar(ctx, R, kilau.tim, kilau.kuat);
  }

  return {
    benturan,
    beruntun,
    finis,
    debuBan,
    perbarui,
    gambar,
    // `kembang` counts the rockets still to burst; the sparks of that name are part of `p`.
    jumlah: () => ({ p: partikel.length, f: sprite.length, kembang: roket.length }),
  };
}
