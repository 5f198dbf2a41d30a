/*
 * Turns the core's events into what each runner shows: one push, a short list of hold pictures and
 * one giver in the spotlight. Event handlers write the records in `V`, and `langkah` ages them on
 * the core's clock, removing what is over. The drawing side reads through `dorongAktif`,
 * `tahanAktif` and `segar`, which leave out what has not begun or is waiting. A hold freezes its
 * team's push, and the release sets it going again. Gifts that arrive meanwhile are gathered into
 * the waiting push.
 */
import { saringReal } from '../../../shared/bersih/saring';
import { TINGKAT_SPLASH } from '../../../shared/dua-kubu';
import { DAFTAR_TIM, perTim, type Tim, timLawan } from '../../../shared/tim';
import type { IntiDuaKubu, PeristiwaGift } from '../../dua-kubu/inti';
import type { SutradaraDuaKubu } from '../../dua-kubu/sutradara';
import { cabutJika } from '../../mesin/cabut';
import { TOLERANSI } from '../../mesin/tetapan';
import { type JenisTahan, jenisTahan, KELUAR_TAHAN_DUAKUBU as KELUAR, MASUK_TAHAN_DUAKUBU as MASUK } from './tetapan';

export interface DorongVisual {
  tingkat: number;
  nama: string;
  /** Lies ahead while a cinema opens. */
  t0: number;
  dur: number;
  /** Its team is held, with so many metres waiting. */
  tunggu: boolean;
  meterTunda: number;
  /** It was running when the hold came, and had `sisa` seconds left. */
  jeda: boolean;
  sisa: number;
  sinema: boolean;
}

interface TahanVisual {
  jenis: JenisTahan;
  tingkat: number;
  /** Lies ahead while the picture that it replaces leaves. */
  t0: number;
  /** When its exit began, and why. */
  keluar: number | null;
  /**
   * Empty while it holds; `ganti` means that a hold with another picture took its place.
   */
  cara: '' | 'lepas' | 'habis' | 'ganti';
  penahan: Tim;
}

/** A hold picture by its ages: `u` since its start, `keluar` since its exit began. Its entry takes `masuk`. */
export interface TahanAktif extends Omit<TahanVisual, 't0'> {
  u: number;
  masuk: number;
}

export interface SorotPemberi {
  nama: string;
  foto: string;
  n: number;
  /** The highest tier among the gifts. */
  tk: number;
  t0: number;
  /** When this giver took the spotlight, and his last gift. */
  tGanti: number;
  tAkhir: number;
}

export type VisualDuaKubuKualibelanga = ReturnType<typeof buatVisualDuaKubuKualibelanga>;

/**
 * In seconds: the shortest and longest push, the time that a further gift of the same tier leaves
 * at least, and how long a push counts as fresh.
 */
const DORONG = { min: 3, maks: 6, ulur: 1.5, segar: 0.3 };
/**
 * Also the size of each team's pool in `tahanAktif`, which relies on the list never being longer.
 */
const MAKS_TAHAN = 4;
/** A spotlight lasts so long after its last gift, and is safe from the next giver for so long. */
export const SOROT = { umur: 3, aman: 1 } as const;

const lamaDorong = (dur: unknown) => saringReal(dur, DORONG.min, DORONG.maks, DORONG.min);

export const dorongBaru = (tingkat: number, nama: string, t0: number, dur: number): DorongVisual => ({
  tingkat,
  nama,
  t0,
  dur,
  tunggu: false,
  meterTunda: 0,
  jeda: false,
  sisa: 0,
  sinema: false,
});

export const masihMenahan = ({ keluar }: Pick<TahanVisual, 'keluar'>) => keluar === null;
/**
 * The extra 0.05 s keeps the record until its exit has fully played.
 */
const sudahPergi = ({ jenis, keluar }: TahanVisual, now: number) =>
  keluar !== null && now - keluar > KELUAR[jenis] + 0.05;
const aktifKosong = (): TahanAktif => ({
  jenis: 'gelembung',
  tingkat: 0,
  keluar: null,
  cara: '',
  penahan: 'maju',
  u: 0,
  masuk: 0,
});

function gabungSorot(sorot: SorotPemberi, gift: PeristiwaGift, now: number) {
  sorot.n += gift.n;
  sorot.tk = Math.max(sorot.tk, gift.tingkat);
  // A gift without a photo keeps the one already known.
  sorot.foto = gift.foto || sorot.foto;
  sorot.tAkhir = now;
}

/** Decides which push, holds and giver each runner shows. Make it after the director, whose records it reads. */
export function buatVisualDuaKubuKualibelanga(inti: IntiDuaKubu, A: SutradaraDuaKubu) {
  const { S } = inti;
  const V = {
    dorong: perTim((): DorongVisual | null => null),
    tahan: perTim((): TahanVisual[] => []),
    sorot: perTim((): SorotPemberi | null => null),
    sorotTunggu: perTim((): SorotPemberi | null => null),
  };
  // Records made once and refilled at each call, so that drawing the holds makes no new objects.
  const kolam = perTim(() => Array.from({ length: MAKS_TAHAN }, aktifKosong));
  const aktif = perTim((): TahanAktif[] => []);
  const { umur } = A;

  // A giver who is on show, or already waiting, has the gift added to his count. Another giver
  // takes over at once if the spotlight is free or has been held for a second; otherwise he waits.
  // There is one waiting place: with A on show since 0, B at 0.4 waits, C at 0.7 takes B's place,
  // and C is shown from 1.0.
  function sorotGift(gift: PeristiwaGift) {
    const { tim, nama, foto, n, tingkat: tk } = gift;
    const { now } = S;
    const [kini, tunggu] = [V.sorot[tim], V.sorotTunggu[tim]];
    const hidup = kini && now - kini.tAkhir < SOROT.umur ? kini : null;
    if (hidup?.nama === nama) return gabungSorot(hidup, gift, now);
    const antre = hidup && now - hidup.tGanti < SOROT.aman;
    if (antre && tunggu?.nama === nama) return gabungSorot(tunggu, gift, now);
    V[antre ? 'sorotTunggu' : 'sorot'][tim] = { nama, foto, n, tk, t0: now, tGanti: now, tAkhir: now };
  }

  // Gathers a held team's gifts into one waiting push. The higher tier gives the picture, a tie
  // goes to the newer gift, and the metres add up: 30 waiting at tier 5 and 10 more at tier 3 make
  // a tier 5 push with 40.
  function tundaDorong({ tim, tingkat, nama, dur, meter }: PeristiwaGift) {
    const pop = A.pop[tim].at(-1);
    // The director has to have handled this same gift already: its newest pop is recognised by
    // carrying the present time.
    if (pop?.t0 === S.now) pop.tunda = true;
    const lama = V.dorong[tim]?.tunggu ? V.dorong[tim] : null;
    const dorong = lama && tingkat < lama.tingkat ? lama : dorongBaru(tingkat, nama, S.now, lamaDorong(dur));
    dorong.meterTunda = (lama?.meterTunda ?? 0) + meter;
    dorong.tunggu = true;
    V.dorong[tim] = dorong;
  }

  function dorongGift({ tim, tingkat, nama, dur }: PeristiwaGift) {
    const lama = V.dorong[tim];
    // The new push takes over if there is none, if its tier is higher, if it equals one that
    // waits, or if the old one has run out.
    const kalah = !lama || tingkat > lama.tingkat || (lama.tunggu ? tingkat === lama.tingkat : umur(lama) >= lama.dur);
    if (kalah) V.dorong[tim] = dorongBaru(tingkat, nama, S.now, lamaDorong(dur));
    else if (tingkat === lama.tingkat) lama.dur = Math.min(DORONG.maks, Math.max(lama.dur, umur(lama) + DORONG.ulur));
  }

  function tahan(kena: Tim, tingkat: number) {
    const dorong = V.dorong[kena];
    if (dorong && !dorong.tunggu && umur(dorong) < dorong.dur) {
      // Freezes a running push with the time it had left: 4 s long and 1 s old, it keeps 3.
      Object.assign(dorong, { tunggu: true, jeda: true, sisa: dorong.dur - umur(dorong), sinema: false });
    }
    const [jenis, penahan, daftar] = [jenisTahan(tingkat), timLawan(kena), V.tahan[kena]];
    const lama = daftar.find(masihMenahan);
    // The same picture stays up without a new entry, as for tiers 1 to 4, which share one bubble;
    // just the tier and the holder change.
    if (lama?.jenis === jenis) return void Object.assign(lama, { tingkat, penahan });
    if (lama) Object.assign(lama, { keluar: S.now, cara: 'ganti' });
    // The new picture starts while the old one is still leaving: 0.6 s later after a bubble, whose
    // exit takes 1 s, and 0.8 s at most, as after the komodo.
    const t0 = S.now + (lama ? Math.min(0.8, 0.6 * KELUAR[lama.jenis]) : 0);
    if (daftar.push({ jenis, tingkat, t0, keluar: null, cara: '', penahan }) > MAKS_TAHAN) daftar.shift();
  }

  function lepaskan(tim: Tim, cara: TahanVisual['cara']) {
    for (const satu of V.tahan[tim].filter(masihMenahan)) Object.assign(satu, { keluar: S.now, cara });
    const dorong = V.dorong[tim];
    if (!dorong?.tunggu) return;
    // An interrupted push plays out what it had left, but for at least 3 s: 0.5 s left becomes 3.
    // One that came during the hold gets its full length.
    const dur = dorong.jeda ? lamaDorong(dorong.sisa) : dorong.dur;
    Object.assign(dorong, { tunggu: false, t0: S.now, dur, jeda: false, sisa: 0 });
  }

  function langkahSorot(tim: Tim) {
    const { now } = S;
    const kini = V.sorot[tim];
    const tunggu = V.sorotTunggu[tim];
    // The waiting giver is moved up with fresh times, so he gets his own safe second and full stay
    // however long he waited.
    if (tunggu && (!kini || now - kini.tGanti >= SOROT.aman)) {
      V.sorot[tim] = { ...tunggu, t0: now, tGanti: now, tAkhir: now };
      V.sorotTunggu[tim] = null;
    } else if (kini && now - kini.tAkhir > SOROT.umur) V.sorot[tim] = null;
  }

  function langkah() {
    for (const tim of DAFTAR_TIM) {
      const dorong = V.dorong[tim];
      if (dorong && !dorong.tunggu && umur(dorong) > dorong.dur) V.dorong[tim] = null;
      cabutJika(V.tahan[tim], sudahPergi, S.now);
      // A hold that came back with a snapshot was never announced.
      const kena = S.kena[tim];
      if (kena && inti.ditahan(tim) && !V.tahan[tim].some(masihMenahan)) tahan(tim, kena.tingkat);
      langkahSorot(tim);
    }
  }

  /** The list and its records are overwritten by the team's next call. */
  function tahanAktif(tim: Tim): readonly TahanAktif[] {
    let banyak = 0;
    for (const satu of V.tahan[tim]) {
      // A replacement whose start still lies ahead is not shown yet.
      if (umur(satu) < 0) continue;
      const isi = kolam[tim][banyak];
      isi.jenis = satu.jenis;
      isi.tingkat = satu.tingkat;
      isi.penahan = satu.penahan;
      isi.cara = satu.cara;
      isi.u = umur(satu);
      // Given as an age, where the stored record has the moment.
      isi.keluar = satu.keluar === null ? null : S.now - satu.keluar;
      isi.masuk = MASUK[satu.jenis];
      aktif[tim][banyak++] = isi;
    }
    aktif[tim].length = banyak;
    return aktif[tim];
  }

  /** The push that is on show now. */
  function dorongAktif(tim: Tim): DorongVisual | null {
    const dorong = V.dorong[tim];
    return dorong && !dorong.tunggu && umur(dorong) >= 0 && umur(dorong) <= dorong.dur ? dorong : null;
  }

  /** Whether this giver's push of this tier has only just begun. */
  function segar(tim: Tim, tingkat: number, nama: string): boolean {
    const dorong = dorongAktif(tim);
    if (!dorong || dorong.sinema) return false;
    return dorong.tingkat === tingkat && dorong.nama === nama && umur(dorong) <= DORONG.segar + TOLERANSI;
  }

  function bersihkan() {
    for (const tim of DAFTAR_TIM) {
      V.dorong[tim] = V.sorot[tim] = V.sorotTunggu[tim] = null;
      V.tahan[tim].length = 0;
    }
  }

  inti.on('gift', (gift) => {
    // A gift marked `tunda` changes nothing here, neither push nor spotlight.
    if (gift.tunda) return;
    if (gift.tingkat < TINGKAT_SPLASH && !gift.gratis) sorotGift(gift);
    // A gift that brings a hold of its own is shown at once even if its team is held; other gifts
    // to a held team wait.
    (inti.ditahan(gift.tim) && !(gift.tahan > 0) ? tundaDorong : dorongGift)(gift);
  });
  inti.on('tahan', ({ kena, tingkat }) => tahan(kena, tingkat));
  inti.on('lepas', ({ tim }) => lepaskan(tim, 'lepas'));
  inti.on('tahanHabis', ({ tim }) => lepaskan(tim, 'habis'));
  inti.on('siap', bersihkan);
  inti.on('reset', bersihkan);
  // Actions that the director already has when the race starts are shown as pushes from that
  // moment.
  inti.on('mulai', () => {
    for (const tim of DAFTAR_TIM) {
      const aksi = A.aksi[tim];
      if (aksi && aksi.tingkat > 0) V.dorong[tim] = dorongBaru(aksi.tingkat, aksi.nama, S.now, lamaDorong(aksi.dur));
    }
  });

  return { V, langkah, umur, dorong: (tim: Tim) => V.dorong[tim], dorongAktif, tahanAktif, segar };
}
