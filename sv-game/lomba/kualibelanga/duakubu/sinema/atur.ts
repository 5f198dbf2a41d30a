import { halusSatu } from '../../../../runtime/kanvas/easing';
import { jepit } from '../../../../shared/bersih/saring';
import type { Tim } from '../../../../shared/tim';
import { timLawan } from '../../../../shared/tim';
import type { IntiDuaKubu } from '../../../dua-kubu/inti';
import type { SplashDuaKubu, SutradaraDuaKubu } from '../../../dua-kubu/sutradara';
import { dorongBaru, type VisualDuaKubuKualibelanga } from '../visual';

interface SinemaDuaKubuKualibelanga {
  s: SplashDuaKubu;
  t0: number;
  tk: number;
  tim: Tim;
  lawan: Tim;
  /** Seconds of the whole, of its opening and of its title. */
  dur: number;
  a: number;
  judul: number;
  /** It opens on the other runner, whom the same gift holds. */
  tahan: boolean;
  potong: boolean;
}

/** `u` is the cinema's age, and `f` the progress of its phase. */
interface FaseSinema {
  u: number;
  fase: 'tahan' | 'buka' | 'dorong' | 'judul';
  f: number;
}

export type SinemaKualibelanga = ReturnType<typeof buatSinemaDuaKubuKualibelanga>;

const LAMA: Readonly<Record<number, { dur: number; tahan: number; judul: number } | undefined>> = {
  7: { dur: 3.4, tahan: 0.8, judul: 0.9 },
  8: { dur: 3.4, tahan: 0.8, judul: 0.9 },
  9: { dur: 4, tahan: 1.1, judul: 1.1 },
  10: { dur: 5, tahan: 1.3, judul: 1.2 },
};
const BUKA_POLOS = 0.35;
/** A cinema needs so many seconds of race beyond its own, and fewer waiting splashes and gifts a second than this. */
const TENANG = { sisa: 10, antre: 2, gift: 24 };
const ZOOM = 0.15;

/** Turns the splash of a top tier into a short film, while the race has the time and the board is quiet. */
export function buatSinemaDuaKubuKualibelanga(inti: IntiDuaKubu, A: SutradaraDuaKubu, vis: VisualDuaKubuKualibelanga) {
  const { S } = inti;
  /** A gift counts at least once, so older ones cannot change the verdict. */
  const catatan: { t: number; n: number }[] = [];
  const fase: FaseSinema = { u: 0, fase: 'buka', f: 0 };
  const fokus: { tim: Tim; f: FaseSinema } = { tim: 'maju', f: fase };
  let C: SinemaDuaKubuKualibelanga | null = null;
  let terakhir: SplashDuaKubu | null = null;

  const giftSedetik = () => catatan.reduce((jumlah, { t, n }) => (S.now - t <= 1 ? jumlah + n : jumlah), 0);

  function layak({ tim, tingkat, nama, ulang, prioritas }: SplashDuaKubu, dur: number): boolean {
    if (ulang || prioritas || A.adu?.tim === tim || inti.ditahan(tim) || !vis.segar(tim, tingkat, nama)) return false;
    if (S.fase !== 'lomba' || A.bekuSplash || S.durasi - S.jam <= TENANG.sisa + dur) return false;
    return A.antre.length < TENANG.antre && giftSedetik() < TENANG.gift;
  }

  function putuskan(s: SplashDuaKubu) {
    const { tim, tingkat: tk, nama } = s;
    const lama = LAMA[tk];
    s.sinemaDiputus = true;
    if (!lama || !layak(s, lama.dur)) return;
    const { dur, judul } = lama;
    const kena = S.kena[timLawan(tim)];
    const tahan = inti.ditahan(timLawan(tim)) && kena?.nama === nama && kena.tingkat === tk;
    const a = tahan ? lama.tahan : BUKA_POLOS;
    Object.assign(s, { sinema: true, dur });
    C = { s, t0: S.now, tk, tim, lawan: timLawan(tim), dur, a, judul, tahan, potong: false };
    vis.V.dorong[tim] = { ...dorongBaru(tk, nama, S.now + a, tk === 10 ? dur - a : jepit(6 - a, 3, 6)), sinema: true };
  }

  function langkah() {
    const { splash } = A;
    const baru = splash !== terakhir;
    terakhir = splash;
    if (baru || A.bekuSplash) C = null;
    if (!baru || !splash) return;
    if (!splash.sinemaDiputus) putuskan(splash);
    else if (splash.ulang) splash.sinema = false;
  }

  /** The answer is overwritten by the next call. */
  function faseDari(sinema = C): FaseSinema | null {
    const u = A.umur(sinema);
    if (!sinema || u < 0 || u > sinema.dur) return null;
    const { a, dur, judul } = sinema;
    fase.u = u;
    if (u < a) {
      fase.fase = sinema.tahan ? 'tahan' : 'buka';
      fase.f = u / a;
    } else if (u < dur - judul) {
      fase.fase = 'dorong';
      fase.f = (u - a) / (dur - judul - a);
    } else {
      fase.fase = 'judul';
      fase.f = (u - dur + judul) / judul;
    }
    return fase;
  }

  const aktif = () => C !== null && !C.potong && faseDari() !== null;

  function potong() {
    if (C) C.potong = true;
  }

  inti.on('gift', ({ n }) => {
    if (catatan.push({ t: S.now, n }) > TENANG.gift) catatan.shift();
  });
  inti.on('lepas', potong);
  inti.on('adu', potong);
  inti.on('tahan', ({ kena }) => kena === C?.tim && potong());
  inti.on('siap', () => {
    C = terakhir = null;
  });

  return {
    get C() {
      return C;
    },
    langkah,
    faseDari,
    aktif,
    /** The runner in the light. */
    sorot() {
      if (!C || !aktif()) return null;
      fokus.tim = fase.fase === 'tahan' ? C.lawan : C.tim;
      return fokus;
    },
    zoom: () =>
      C && aktif() && fase.u >= C.a
        ? 1 + ZOOM * halusSatu(Math.min(1, (fase.u - C.a) / 0.4) * Math.min(1, (C.dur - fase.u) / 0.4))
        : 1,
  };
}
