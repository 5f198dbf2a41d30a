/*
 * Builds the scoreboard inside one element and joins its parts behind a single object. Creation
 * reads the options and the page address once, starts watching the size and builds each part.
 * After that the caller runs update again and again, which passes the round's state and the
 * elapsed seconds on to the parts. Banners, pins and the result card are set by calls of their
 * own, but a banner runs out only as update moves its clock.
 */
import '../../runtime/hud/komentar-ringkas.css';
import './hud.css';
import './papan.css';
import { saringReal } from '../../shared/bersih/saring';
import type { HasilZombi } from '../../shared/zombi/hasil';
import type { KeadaanZombi } from '../inti/tipe';
import { aturGaya, penulisKelas, penulisTeks, tambah } from './elemen';
import { buatKartuHasil } from './hasil';
import { IKON_HUD_ZOMBI } from './ikon';
import { buatMeter } from './meter';
import { buatPapan } from './papan';
import { buatPetunjuk, type CaraGabungZombi } from './petunjuk';
import { buatPinNama, type PinNamaZombi } from './pin';
import { buatSpanduk, type KindSpandukZombi } from './spanduk';
import { type KendaliSentuh, pasangTombol } from './tombol';
import { amatiUkuran } from './ukuran';

export { tahapPintuZombi } from './meter';
export type { PinNamaZombi };

export interface HudZombi {
  readonly el: HTMLElement;
  /** The top space, in percent of the height. */
  readonly atas: number;
  /** Replaces the fields that it carries. */
  setCara(cara: CaraGabungZombi): void;
  update(S: KeadaanZombi, dt: number): void;
  /** A big banner for `tahan` seconds; `nilai` is the number of the countdown or the streak. */
  besar(kind: KindSpandukZombi, nilai?: number, tahan?: number): void;
  /** Places the first n pins and hides the others. */
  label(pin: readonly PinNamaZombi[], n: number): void;
  hasil(hasil: HasilZombi | null, avatarDari?: (nama: string) => string): void;
}

export interface OpsiHudZombi {
  kendali?: KendaliSentuh;
  /** Shows the touch buttons on any screen. */
  sentuh?: boolean;
}

/**
 * The 0 and 10 stand only until the first update writes the real values.
 */
function buatKotakWin(akar: HTMLElement) {
  const el = tambah(akar, 'zb-win');
  const kiri = tambah(el, 'zb-win-kiri', `${IKON_HUD_ZOMBI.piala}WIN`);
  const kanan = tambah(el, 'zb-win-kanan', IKON_HUD_ZOMBI.target);
  return {
    tulisWin: penulisTeks<number>(tambah(kiri, 'zb-win-angka', '0')),
    tulisTarget: penulisTeks<number>(tambah(kanan, 'zb-win-target', '10')),
  };
}

/** The scoreboard over the 3D picture. It writes to the page only what has changed. */
export function buatHudZombi(el: HTMLElement, { kendali, sentuh = false }: OpsiHudZombi = {}): HudZombi {
  const alamat = new URLSearchParams(location.search);
  const atas = saringReal(alamat.get('atas'), 0, 35, 0);
  // The option, hp=1 or sentuh=1 is enough by itself; without them a coarse pointer decides, and
  // it is asked only once, at creation.
  const diminta = sentuh || alamat.get('hp') === '1' || alamat.get('sentuh') === '1';
  el.classList.add('zb-hud', 'komentar-ringkas');
  el.classList.toggle('zb-sentuh', diminta || matchMedia('(pointer: coarse)').matches);
  el.dataset.atas = String(atas);
  // As strings with a unit, both values pass aturGaya unrounded; a number such as 4.125 would be
  // written as 4.13 and without its px.
  const ukuran = amatiUkuran(el, ({ u, atas: piksel, lanskap }) => {
    aturGaya(el, { u: `${u}px`, atas: `${piksel.toFixed(1)}px` });
    el.classList.toggle('zb-lanskap', lanskap);
  });

  const label = buatPinNama(el, ukuran);
  const petunjuk = buatPetunjuk(el);
  const { tulisWin, tulisTarget } = buatKotakWin(el);
  const tulisMeter = buatMeter(el);
  const tulisPapan = buatPapan(el);
  const spanduk = buatSpanduk(el);
  const hasil = buatKartuHasil(el);
  const sembunyikanKoin = penulisKelas(el, 'zb-tanpa-koin');
  pasangTombol(el, kendali);

  function update(S: KeadaanZombi, dt: number) {
    sembunyikanKoin(!S.aturan.tampilKoin);
    tulisWin(S.win);
    tulisTarget(S.aturan.winTarget);
    tulisMeter(S, dt);
    tulisPapan(S, dt);
    petunjuk.update(dt);
    spanduk.update(dt);
  }

  // setCara and besar are handed on without their objects, so inside their own modules they must
  // not rely on `this`.
  return { el, atas, update, label, hasil, setCara: petunjuk.setCara, besar: spanduk.besar };
}
