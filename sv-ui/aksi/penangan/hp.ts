/*
 * Maps each phone step to calls on the desktop host. Steps that touch the screen or send input are
 * built with `dijaga`: it reads the step's fields, awaits the guard with the touched point, then
 * calls the phone unless the action was cancelled meanwhile. The remaining steps, such as reboot,
 * vibration and lock, call the host without that guard. Numbers from a step are given defaults,
 * and most of them limits, before they reach the host.
 */
import { jepit } from '../../../sv-game/shared/bersih/saring';
import { wajibHost } from '../../host/desktop';
import type { TitikLayar } from '../../inti/toko/keadaan';
import { jagaHp, lupakanAplikasiDepan } from '../jalan/jaga-hp';
import type { KonteksLangkah, NilaiTemplat } from '../jalan/konteks';
import { tungguMs } from '../suara/jeda';
import {
  angkaLangkah,
  bisaDibatalkan,
  isiTeks,
  jendelaCermin,
  type TabelPenangan,
  titikAwalTujuan,
  tombolTerisi,
  wajibFungsiHp,
  wajibTitik,
} from './alat';
import { PENANGAN_APLIKASI } from './hp-aplikasi';

// Steps on the connected phone.

/** ms between two keys of one step. */
const ANTAR_TOMBOL_MS = 40;

/**
 * A prepared step: the point for the guard, and the phone call held back in a function. Whatever
 * is thrown inside `jalan`, such as a missing host function, therefore shows only after the guard
 * has passed.
 */
interface KerjaHp {
  /** Where the step touches the screen. */
  titik?: TitikLayar;
  jalan: (signal: AbortSignal) => unknown;
}

/** A step behind the phone guard: first its own fields, then the guard, then the phone. */
const dijaga =
  <L>(siapkan: (langkah: L, nilai: NilaiTemplat) => KerjaHp) =>
  async (langkah: L, nilai: NilaiTemplat, signal: AbortSignal, _: KonteksLangkah): Promise<void> => {
    // Preparing comes first so that a step with missing fields fails with its own message and the
    // guard isn't run for it. Key and text steps give no point, so the guard gets undefined.
    const { titik, jalan } = siapkan(langkah, nilai);
    await jagaHp(titik);
    // The guard may have had to ask the phone.
    if (!signal.aborted) await jalan(signal);
  };

/**
 * Zero, NaN and missing values all give the default: `angka(0, 40)` is 40. Negative numbers pass
 * unchanged.
 */
const angka = (nilai: unknown, bawaan = 0): number => Number(nilai) || bawaan;

async function tekanBerurutan(keys: string[], tahan: number, signal: AbortSignal): Promise<void> {
  const hp = wajibFungsiHp('key');
  for (const [ke, tombol] of keys.entries()) {
    // The pause stands between keys only: three keys take two pauses. Keys sent before a cancel
    // stay sent.
    if (ke > 0) await tungguMs(ANTAR_TOMBOL_MS, signal);
    if (signal.aborted) return;
    await hp.key(tombol, tahan);
  }
}

export const PENANGAN_HP: TabelPenangan = {
  ...PENANGAN_APLIKASI,
  'hp.ketuk': dijaga(({ point, tahan }) => {
    const titik = wajibTitik(point, 'Titik ketuk belum dipilih');
    return { titik, jalan: () => wajibHost('hp').tap(titik.x, titik.y, angka(tahan)) };
  }),
  'hp.tombol': dijaga(({ keys = [], tahan }) => ({
    // These keys go through the PC host to the window that mirrors the phone, unlike `hp.key`,
    // which asks the phone host.
    jalan: () => wajibHost('pc').keys(jendelaCermin(), keys, angka(tahan, 40)),
  })),
  'hp.key': dijaga(({ keys, tahan }) => {
    // Blank entries are dropped, so A, blank, Enter sends two keys. A list with nothing left fails
    // before the guard.
    const terisi = tombolTerisi(keys);
    if (!terisi.length) throw new Error('Tombol belum dipilih');
    return { jalan: (signal) => tekanBerurutan(terisi, angka(tahan), signal) };
  }),
  'hp.kombi': dijaga(({ keys = [], tahan }) => ({ jalan: () => wajibFungsiHp('kombi').kombi(keys, angka(tahan)) })),
  'hp.ketik': dijaga(({ text }, nilai) => ({ jalan: () => wajibFungsiHp('ketik').ketik(isiTeks(text, nilai)) })),
  'hp.geser': dijaga((langkah) => {
    const [dari, ke] = titikAwalTujuan(langkah);
    // Limits and default in that order: 99,999 becomes 10,000, and a missing value becomes 300.
    const ms = angkaLangkah(langkah.ms, 1, 10_000, 300);
    return { titik: dari, jalan: () => wajibHost('hp').swipe(dari.x, dari.y, ke.x, ke.y, ms) };
  }),
  'hp.seret': dijaga((langkah) => {
    const [dari, ke] = titikAwalTujuan(langkah);
    const ms = angkaLangkah(langkah.ms, 100, 10_000, 500);
    return { titik: dari, jalan: () => wajibFungsiHp('seret').seret(dari.x, dari.y, ke.x, ke.y, ms) };
  }),
  'hp.gulir': dijaga(({ point, arah, jumlah }) => {
    const titik = wajibTitik(point, 'Titik gulir belum dipilih');
    const kali = angkaLangkah(jumlah, 1, 50, 3);
    return { titik, jalan: () => wajibFungsiHp('gulir').gulir(titik.x, titik.y, arah || 'bawah', kali) };
  }),
  'hp.joy': dijaga((langkah) => {
    const [dari, ke] = titikAwalTujuan(langkah);
    const ms = angkaLangkah(langkah.ms, 200, 15_000, 1500);
    return {
      titik: dari,
      jalan(signal) {
        const hp = wajibFungsiHp('jari');
        // The second function undoes the first on a cancel. `jariBatal` is optional on the host;
        // where it is absent the undo does nothing.
        return bisaDibatalkan(
          signal,
          () => hp.jari(dari.x, dari.y, ke.x, ke.y, ms),
          () => hp.jariBatal?.(),
        );
      },
    };
  }),
  'hp.shot': dijaga(() => ({ jalan: () => wajibFungsiHp('screenshot').screenshot() })),

  'hp.nav': ({ nav }) => wajibHost('hp').nav(nav || 'beranda'),
  async 'hp.reboot'({ jedaMenit }) {
    await wajibFungsiHp('reboot').reboot(angkaLangkah(jedaMenit, 0, 720, 5));
    // The app remembered as being in front no longer holds after a reboot, so the next guarded
    // step has to ask again.
    lupakanAplikasiDepan();
  },
  async 'hp.getar'({ ms, kuat }, _, signal) {
    const lama = angkaLangkah(ms, 20, 10_000, 500);
    await wajibFungsiHp('getar').getar(lama, Math.round(angkaLangkah(kuat, 1, 255, 255)));
    // The pause starts once the host has answered, so the next step begins no sooner than the
    // length of the vibration after that.
    await tungguMs(lama, signal);
  },
  'hp.notif': ({ judul, isi }, nilai) => wajibFungsiHp('notif').notif(isiTeks(judul, nilai), isiTeks(isi, nilai)),
  'hp.panel': ({ mode }) => wajibFungsiHp('panel').panel(mode || 'buka'),
  'hp.layar': ({ mode }) => wajibFungsiHp('layar').layar(mode === 'nyala' ? 'nyala' : 'mati'),
  'hp.sabotase'({ jenis = '', nilai, sec }, _, signal) {
    const hp = wajibFungsiHp('sabotase');
    // A cancel calls `pulihkan`, where the host has it, to put the phone back before the time is
    // up. The time is limited to 600 seconds: 999 becomes 600.
    return bisaDibatalkan(
      signal,
      () => hp.sabotase(jenis, nilai, angkaLangkah(sec, 1, 600, 8)),
      () => hp.pulihkan?.(),
    );
  },
  async 'hp.kunci'({ sec }, _, signal) {
    // The default applies before the limits, so 0 gives 5 seconds, not 1, while 45 gives 30.
    const detik = jepit(angka(sec, 5), 1, 30);
    const mulai = performance.now();
    await wajibHost('hp').lock(detik);
    // Some phones answer at once, others when the screen is on again.
    const sisa = detik * 1000 - (performance.now() - mulai);
    // Only the time the host call didn't use is waited out. With 5 seconds, an answer after 1.2 s
    // leaves a wait of 3.8 s; an answer after 4.9 s leaves 100 ms, which is skipped.
    if (sisa > 200) await tungguMs(sisa, signal);
  },
};
