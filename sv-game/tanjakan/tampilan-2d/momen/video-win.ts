import { jepitSatu } from '../../../runtime/kanvas/easing';
import { ADA_VIDEO_WIN } from '../../../runtime/setelan-bangun';
import { ambilMilik } from '../../../shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import type { LayarEfek } from '../efek/tipe';
import { type Ctx, urlAset2d } from '../kuas';
import { buatAntreVideoWin, DETIK_PUNCAK_WIN, type EntriVideoWin, LAMA_TUTUP_VIDEO_WIN, LAMA_VIDEO_WIN } from './antre';
import { landai, melewati } from './landai';
import { gambarAdeganPiala } from './piala';
import { gambarTulisanWin, gambarVideo, RUPA_WIN } from './video-win-lukis';

const BERKAS_VIDEO_WIN = { maju: 'win-plus', mundur: 'win-minus' };
const JUMLAH_KONFETI = { rendah: 40, tinggi: 140 };
const UMUR_KONFETI = 3.2;
/** Once a scene has run so long its name has been read, s. */
const TERBACA = 2.5;

interface OpsiVideoWin {
  R: LayarEfek;
  /** Hands the gift to the core. */
  terap(entri: EntriVideoWin): void;
  /** Names the givers whom no scene has named. */
  umumkan(entri: Pick<EntriVideoWin, 'tim' | 'gift'>): void;
  bunyi(kunci: string): void;
  /** Lowers the music, or brings it back. */
  duck(on: boolean): void;
  kilat(kuat: number): void;
}

type Konfeti = Record<'x' | 'y' | 'vx' | 'vy' | 'r' | 'vr' | 'w' | 't', number> & { c: string };

/** WebM where it plays, else MP4. A video that fails both ways never has a picture, and the trophy shows. */
function buatVideo(tim: Tim): HTMLVideoElement {
  const video = document.createElement('video');
  const alamat = (jenis: string) => urlAset2d(`video/${BERKAS_VIDEO_WIN[tim]}.${jenis}`);
  Object.assign(video, { muted: true, playsInline: true, preload: 'auto', crossOrigin: 'anonymous' });
  const webm = video.canPlayType('video/webm; codecs="vp9"') !== '';
  if (webm) video.addEventListener('error', () => video.setAttribute('src', alamat('mp4')), { once: true });
  video.src = alamat(webm ? 'webm' : 'mp4');
  return video;
}

/** The fair pause of a WIN gift: the game stands still for five seconds, and then the counter changes. */
export function buatVideoWin({ R, terap, umumkan, bunyi, duck, kilat }: OpsiVideoWin) {
  const antre = buatAntreVideoWin();
  const video: Partial<Record<Tim, HTMLVideoElement>> = {};
  const konfeti: Konfeti[] = [];

  function siapkan() {
    if (ADA_VIDEO_WIN) for (const tim of DAFTAR_TIM) video[tim] ??= buatVideo(tim);
  }

  function putar(tim: Tim) {
    siapkan();
    const milik = video[tim];
    if (!milik || milik.error) return;
    milik.currentTime = 0;
    milik.playbackRate = antre.laju;
    milik.play().catch(() => {});
  }

  function taburkan(tim: Tim) {
    const warna = RUPA_WIN[tim].konfeti;
    const acak = Math.random;
    for (let i = 0; i < (ambilMilik(JUMLAH_KONFETI, R.kualitas) ?? 80); i++) {
      const letak = { x: R.W * (0.15 + 0.7 * acak()), y: 0.32 * R.H, r: 6 * acak() };
      const gerak = { vx: 900 * (acak() - 0.5), vy: -300 - 700 * acak(), vr: 12 * (acak() - 0.5) };
      konfeti.push({ ...letak, ...gerak, w: 6 + 8 * acak(), c: warna[i % warna.length], t: 0 });
    }
  }

  function jatuhkan(dt: number) {
    for (let i = konfeti.length - 1; i >= 0; i--) {
      const k = konfeti[i];
      k.t += dt;
      k.vy += 900 * dt;
      k.vx *= 1 - 1.5 * dt;
      k.x += k.vx * dt;
      k.y += k.vy * dt;
      k.r += k.vr * dt;
      if (k.t > UMUR_KONFETI || k.y > R.H + 40) konfeti.splice(i, 1);
    }
  }

  function langkah(dt: number, boleh = true) {
    jatuhkan(dt);
    const lalu = antre.t;
    const kabar = antre.langkah(dt, boleh);
    if (kabar.mulai) {
      putar(kabar.mulai.tim);
      bunyi('t2HudKartu');
      duck(true);
    }
    if (antre.aktif && melewati(lalu, antre.t, DETIK_PUNCAK_WIN)) {
      bunyi(RUPA_WIN[antre.aktif.tim].suara);
      taburkan(antre.aktif.tim);
      kilat(0.6);
    }
    const diserahkan = kabar.terap ?? kabar.langsung;
    if (diserahkan) {
      terap(diserahkan);
      bunyi('t2HudWinnaik');
    }
    if (kabar.langsung) umumkan(kabar.langsung);
    if (kabar.selesai) {
      const { tim, nama, gift } = kabar.selesai;
      duck(false);
      video[tim]?.pause();
      umumkan({ tim, gift: gift.filter(({ by }) => by && by !== nama) });
    }
  }

  /** What each has given whose scene is still to come or has just begun, or whom the running one does not name. */
  function belumDibaca() {
    const { aktif, t } = antre;
    const sisa = aktif?.gift.filter(({ by }) => t < TERBACA || by !== aktif.nama) ?? [];
    return [...(aktif ? [{ ...aktif, gift: sisa }] : []), ...antre.antre];
  }

  function gambar(ctx: Ctx) {
    const { aktif, t } = antre;
    if (aktif) {
      const alfa = landai(t, 0, 0.35) * (1 - landai(t, LAMA_VIDEO_WIN, LAMA_VIDEO_WIN + LAMA_TUTUP_VIDEO_WIN));
      const milik = video[aktif.tim];
      if (milik?.videoWidth && !milik.error && milik.readyState >= milik.HAVE_CURRENT_DATA)
        gambarVideo(ctx, R, milik, alfa);
      else gambarAdeganPiala(ctx, R, aktif.tim, t, alfa);
      gambarTulisanWin(ctx, R, aktif, t, alfa);
    }
    for (const { x, y, r, w, c, t: umur } of konfeti) {
      ctx.save();
      ctx.globalAlpha = jepitSatu(UMUR_KONFETI - umur);
      ctx.translate(x, y);
      ctx.rotate(r);
      ctx.fillStyle = c;
      ctx.fillRect(-0.5 * w, -0.3 * w, w, 0.6 * w);
      ctx.restore();
    }
  }

  return {
    antre,
    tambah: antre.tambah,
    siapkan,
    langkah,
    belumDibaca,
    gambar,
    /** Holds the running scene at a time, for a picture of it. */
    lompat(x: number) {
      antre.setT(x);
      const milik = antre.aktif && video[antre.aktif.tim];
      milik?.pause();
      if (milik) milik.currentTime = Math.min(4.95, x);
    },
    get aktif() {
      return antre.aktif;
    },
    get beku() {
      return antre.beku;
    },
  };
}
