/*
 * Runs a special move from its queue: it turns what the queue reports into sounds, shakes, flashes
 * and calls to the core, and paints the phase the queue is in. The queue holds the clock, the
 * phase and the running move; this code adds just the list of strikes in flight and the wait
 * before the next one. `langkah` moves all of that on, and the three drawing methods read it
 * without changing it, so a frame steps first and draws afterwards. The dome and the figure belong
 * to the road, while the full-screen scene goes over them as long as the queue is frozen.
 */
import { campur, EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { BERKAS_JURUS } from '../../../shared/tanjakan/jurus';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { type Ctx, pesanGambar2d, type Titik2d } from '../kuas';
import { buatAntreJurus, type EntriJurus, LAMA_PECAH_JURUS } from './antre';
import { gambarLayarJurus } from './jurus-layar';
import { BERKAS_RETAK, gambarFigur, gambarKubah, gambarSerangan, type PentasJurus, RUPA_JURUS } from './jurus-lukis';
import { landai, landaiHalus, melewati } from './landai';

/**
 * The clock is left out of what a caller gives, because the queue supplies it.
 */
interface OpsiSinemaJurus extends Omit<PentasJurus, 'waktu'> {
  /** Hands the move to the core. */
  terap(entri: EntriJurus): void;
  /** The same for one that has no scene. */
  lewat(entri: EntriJurus): void;
  bunyi(kunci: string, keras?: number): void;
  guncang(kuat: number): void;
  kilat(kuat: number): void;
  /**
   * Here 'rendah' is the one value that matters: it spaces the strikes further apart.
   */
  kualitas?: string;
}

/** The road point under the host and its two bumpers, on the canvas; `px` is pixels a metre. */
export interface PoseJurus extends Titik2d {
  belakang: Titik2d;
  depan: Titik2d;
  px: number;
}

interface Tebasan {
  tim: Tim;
  t: number;
  /** Its height and size, by chance. */
  y: number;
  /**
   * A factor between 0.7 and 1.3 on the strike's width.
   */
  s: number;
}

const UMUR_TEBASAN = 0.6;

/** A special move stops time for five seconds; then its figure stands at the bumper and strikes while it pushes. */
export function buatSinemaJurus(opsi: OpsiSinemaJurus) {
  const { R, efekVideo, terap, lewat, bunyi, guncang, kilat, kualitas = 'sedang' } = opsi;
  const antre = buatAntreJurus();
  const pentas: PentasJurus = { R, efekVideo, waktu: () => antre.t };
  const tebasan: Tebasan[] = [];
  // Seconds until the next strike. It starts at 0, so the first held frame strikes at once.
  let jeda = 0;

  function siapkan() {
    pesanGambar2d(BERKAS_RETAK);
    for (const tim of DAFTAR_TIM) {
      const { potret, tokoh, kubah, serang } = RUPA_JURUS[tim];
      for (const berkas of [potret, tokoh, kubah, serang]) pesanGambar2d(berkas);
      efekVideo?.muat(BERKAS_JURUS[tim].video);
    }
  }

  function hentak(suara: string, getar: number, silau = 0) {
    bunyi(suara);
    guncang(getar);
    if (silau) kilat(silau);
  }

  // Counts down and adds at most one strike a call, however long the frame was. At 60 frames a
  // second a wait of 0.18 runs out on the 11th frame.
  function tebas(tim: Tim, dt: number) {
    jeda -= dt;
    if (jeda > 0) return;
    jeda = kualitas === 'rendah' ? 0.32 : 0.18;
    tebasan.push({ tim, t: 0, y: Math.random(), s: campur(0.7, 1.3, Math.random()) });
    if (tim === 'maju') bunyi('t2HudAngin', 0.5);
  }

  function langkah(dt: number, ditahan = false) {
    // Read before the queue moves on: the cues below compare the old time with the new one, so
    // each sounds in the one frame that passes its moment, even if that frame skips past it.
    const lalu = antre.t;
    const kabar = antre.langkah(dt, ditahan);
    const { aktif, fase, t } = antre;
    if (kabar.mulai) {
      siapkan();
      hentak('t2MomenAduKuat', 0.8, 0.9);
    }
    if (aktif && melewati(lalu, t, 1.2)) bunyi(aktif.tim === 'maju' ? 't2HudAngin' : 't2ZonaKebakaran');
    if (melewati(lalu, t, 2.4)) hentak('t2Benturan100a', 1, 0.7);
    if (kabar.terap) {
      terap(kabar.terap);
      hentak('t2Benturan100b', 0.9);
    }
    if (kabar.langsung) lewat(kabar.langsung);
    if (kabar.pecah) hentak('t2TembokRuntuh', 0.6, 0.5);
    if (aktif && fase === 'tahan') tebas(aktif.tim, dt);
    for (const satu of tebasan) satu.t += dt;
    // All strikes age by the same step and new ones go to the end, so the oldest is in front and
    // checking there is enough.
    while (tebasan.length > 0 && tebasan[0].t >= UMUR_TEBASAN) tebasan.shift();
  }

  // While the scene runs, the dome grows on the same times as in the full-screen picture; while
  // held it stays at full size; after that it swells and fades out. Without a road point it takes
  // the middle of the canvas.
  function gambarDunia(ctx: Ctx, titik?: Titik2d | null) {
    const { aktif, fase, t, tTahan } = antre;
    if (!aktif) return;
    const x = titik ? titik.x : R.W / 2;
    const y = titik ? titik.y + 40 : 0.62 * R.H;
    if (fase === 'sinema') gambarKubah(ctx, pentas, aktif.tim, x, y, landaiHalus(t, 1.2, 2.6), landai(t, 1.2, 1.6));
    else if (fase === 'tahan') gambarKubah(ctx, pentas, aktif.tim, x, y, 1, 0.75);
    else gambarKubah(ctx, pentas, aktif.tim, x, y, 1 + 0.4 * tTahan, 1 - tTahan / LAMA_PECAH_JURUS);
  }

  function gambarTokoh(ctx: Ctx, pose?: PoseJurus | null) {
    const { aktif, fase, tTahan } = antre;
    // During the scene the full-screen picture has its own figure, so none is put on the road.
    if (!aktif || !pose || fase === 'sinema') return;
    const { tim } = aktif;
    const { px } = pose;
    const maju = tim === 'maju';
    const alfa = jepitSatu(fase === 'tahan' ? tTahan / 0.3 : 1 - tTahan / LAMA_PECAH_JURUS);
    const bemper = maju ? pose.belakang : pose.depan;
    // The figure stands 1.6 metres outside its bumper and sways by 0.08. At 50 pixels a metre that
    // is 80 pixels away and 4 to either side.
    const x = bemper.x + px * (-1.6 * RUPA_JURUS[tim].arah + 0.08 * Math.sin(R.waktu * (maju ? 9 : 5)));
    gambarFigur(ctx, tim, x, pose.y + 0.4 * px, 4.4 * px, alfa);

    ctx.save();
    ctx.globalCompositeOperation = 'lighter';
    for (const satu of tebasan) {
      // Strikes can outlive the move that made them; those of the other team are not drawn beside
      // this figure.
      if (satu.tim !== tim) continue;
      const umur = satu.t / UMUR_TEBASAN;
      // Wind slashes fly from the figure to the bumper, fast at first; lava hands appear at the
      // bumper and stay there.
      const letak = maju ? campur(x, bemper.x, EASING.outCubic(umur)) : bemper.x + 0.2 * px;
      gambarSerangan(ctx, tim, letak, bemper.y - px * (0.2 + 0.9 * satu.y), 1.4 * px * satu.s, alfa * (1 - umur));
    }
    ctx.restore();
    if (maju) return;
    // The pushing team's second half: one more hand rests on the bumper for as long as the figure
    // is seen, its width pulsing by 5%.
    const lebar = 1.5 * px * (1 + 0.05 * Math.sin(7 * R.waktu));
    gambarSerangan(ctx, tim, bemper.x + 0.35 * px, bemper.y - 0.3 * px, lebar, alfa);
  }

  return {
    antre,
    siapkan,
    langkah,
    gambarDunia,
    gambarTokoh,
    gambarAtas(ctx: Ctx) {
      if (antre.aktif && antre.beku) gambarLayarJurus(ctx, pentas, antre.aktif);
    },
    tambah: antre.tambah,
    // Getters, so a caller that keeps this object reads the present state and not the one at
    // creation.
    get aktif() {
      return antre.aktif;
    },
    get beku() {
      return antre.beku;
    },
  };
}
