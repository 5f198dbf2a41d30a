/*
 * Builds two elements for the page, a strip with the words to type for each side and a short-lived
 * notice for a viewer who joins. Settings and switches arrive separately, and both lead to the
 * same redraw, which rebuilds the strip only if its contents differ. The notice reads the same
 * settings, so its hint names the words in force at that moment.
 */
import { buatElemen } from '../../../runtime/elemen';
import { buatTampilSejenak } from '../../../runtime/hud/lapis-main';
import { type Rekam, rapikanTeks } from '../../../shared/bersih/saring';
import { saringUrlGambar } from '../../../shared/hud';
import type { OverlayLomba } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import type { RupaLomba } from '../pentas';
import { kelasLomba, type RupaHalaman } from './rupa';

const KELAS_TIM = { maju: 'k', mundur: 'l' } as const;
const LAMA_KABAR_MS = 1800;
const LAMA_KABAR_OTOMATIS_MS = 2600;

/**
 * A list, so that callers can spread it: empty when the address is refused. `src` is assigned last
 * because loading starts there, and the referrer policy has to be set by then.
 */
function gambarGift(alamat: unknown): HTMLImageElement[] {
  const src = saringUrlGambar(alamat);
  return src ? [Object.assign(new Image(), { alt: '', referrerPolicy: 'no-referrer', src })] : [];
}

/** The strip that tells viewers how to join, and the toast of one who has. Outside texts only ever become text nodes. */
export function buatGabungLomba({ teks }: RupaLomba, rupa: RupaHalaman) {
  const strip = buatElemen('div', kelasLomba(rupa, 'cara'));
  const tebal = buatElemen('b', '');
  const kecil = buatElemen('small', '');
  const kabar = buatElemen('div', kelasLomba(rupa, 'gabung'), [tebal, kecil]);
  strip.hidden = true;
  kabar.hidden = true;
  // Stands until the first settings come; both elements stay hidden meanwhile.
  let cara: Rekam = { kataMaju: rupa.kata.maju, kataMundur: rupa.kata.mundur, komentar: true };
  let saklar: Pick<OverlayLomba, 'cara' | 'caraGift'> = { cara: true, caraGift: false };
  const tampilkanKabar = buatTampilSejenak(kabar);

  const kata = (tim: Tim) => rapikanTeks(tim === 'maju' ? cara.kataMaju : cara.kataMundur);
  const pilihan = (tim: Tim) => [
    ...(saklar.caraGift ? gambarGift(tim === 'maju' ? cara.imgMaju : cara.imgMundur) : []),
    buatElemen('b', KELAS_TIM[tim], kata(tim).toUpperCase()),
  ];
  /** Every team message repeats the settings; pictures that are made anew would flicker. */
  let tergambar = '';

  function gambarStrip() {
    // Set before the comparison below, since a switch can hide or show the strip while its
    // contents stay the same.
    strip.hidden = !saklar.cara || cara.komentar === false;
    const isi = JSON.stringify([saklar.caraGift, cara]);
    if (isi === tergambar) return;
    tergambar = isi;
    strip.replaceChildren('Ketik ', ...pilihan('maju'), ' atau ', ...pilihan('mundur'), ' untuk ikut');
  }

  /** `bagaimana` is "otomatis" for a viewer whom the service placed, and "pindah" for one who changed sides. */
  function gabung(nama: string, tim: Tim, bagaimana?: string) {
    if (!nama) return;
    const otomatis = bagaimana === 'otomatis';
    const label = teks.labelTim[tim];
    tebal.textContent = otomatis
      ? `${nama} → Tim ${label} (otomatis)`
      : `${nama} ${bagaimana === 'pindah' ? 'pindah ke' : 'ikut'} ${label}`;
    // Only an explicit `false` turns comments off; a missing setting counts as on.
    const bisaPilih = otomatis && cara.komentar !== false;
    // The empty string clears the hint that an earlier notice may have left.
    kecil.textContent = bisaPilih ? `ketik ${kata('maju')} / ${kata('mundur')} dulu untuk memilih tim` : '';
    // Replaces the whole class list, which drops the previous team's colour class along with any
    // class added elsewhere.
    kabar.className = `${kelasLomba(rupa, 'gabung')} ${KELAS_TIM[tim]}`;
    tampilkanKabar(otomatis ? LAMA_KABAR_OTOMATIS_MS : LAMA_KABAR_MS);
  }

  return {
    strip,
    kabar,
    gabung,
    setCara(baru: Rekam) {
      // Merged, so a message with only some fields keeps the others; the switches below are
      // replaced whole.
      cara = { ...cara, ...baru };
      gambarStrip();
    },
    setSaklar(baru: typeof saklar) {
      saklar = baru;
      gambarStrip();
    },
  };
}
