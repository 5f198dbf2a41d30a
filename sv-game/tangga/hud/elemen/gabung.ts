import { buatElemen } from '../../../runtime/elemen';
import { buatTampilSejenak } from '../../../runtime/hud/lapis-main';
import { untukNama } from '../../../runtime/hud/penulis';
import { type Rekam, rapikanTeks } from '../../../shared/bersih/saring';
import { KATA_GABUNG_TANGGA } from '../../../shared/tangga/sisi';
import { JUDUL_TIM } from '../../tabel-gift';

const LAMA_KABAR_MS = 1600;

/** The strip that tells viewers how to join, and the toast of one who has. Outside texts only ever become text nodes. */
export function buatGabung() {
  const cara: Rekam = { kataMaju: KATA_GABUNG_TANGGA.maju, kataMundur: KATA_GABUNG_TANGGA.mundur, komentar: true };
  const kataNaik = buatElemen('b', 'n');
  const kataTurun = buatElemen('b', 't');
  const strip = buatElemen('div', 'tg-cara', ['Ketik ', kataNaik, ' gabung NAIK · ketik ', kataTurun, ' gabung TURUN']);
  const kabar = buatElemen('div', 'tg-gabung');
  const tampilkanKabar = buatTampilSejenak(kabar);
  let dinyalakan = true;
  strip.hidden = kabar.hidden = true;

  function segarkanStrip() {
    strip.hidden = !dinyalakan || cara.komentar === false;
    kataNaik.textContent = rapikanTeks(cara.kataMaju);
    kataTurun.textContent = rapikanTeks(cara.kataMundur);
  }

  return {
    strip,
    kabar,
    setSaklar(on: boolean) {
      dinyalakan = on;
      segarkanStrip();
    },
    setCara(baru?: Rekam | null) {
      Object.assign(cara, baru);
      segarkanStrip();
    },
    umumkan(nama?: string, tim?: string) {
      if (!nama) return;
      const turun = tim === 'mundur';
      kabar.className = `tg-gabung ${turun ? 't' : 'n'}`;
      // A long name gives way, so that the team is still told.
      kabar.replaceChildren(
        untukNama(buatElemen('span', '', nama)),
        ` gabung ${turun ? JUDUL_TIM.musuh : JUDUL_TIM.bantuan}`,
      );
      tampilkanKabar(LAMA_KABAR_MS);
    },
  };
}
