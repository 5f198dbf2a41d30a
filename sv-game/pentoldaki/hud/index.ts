/*
 * Assembles the page layer over the game and answers one object through which it is driven. The
 * parts share one `layar` record of size, layout, switches and join words, which is changed in
 * place so that they read current values from it. Events enter through `kejadian`, which sends
 * them to the cards, the scene or the result, or on to the announcer; state and time enter through
 * `perbarui`. New sizes, switches, sprites or fonts are followed by a fresh measurement of the
 * pins, which keep their widths otherwise.
 */
import './hud.css';
import './tayangan.css';
import { penulisKelas, tambah } from '../../runtime/hud/penulis';
import { pasangTombolSentuh } from '../../runtime/hud/tombol-sentuh';
import { saringReal } from '../../shared/bersih/saring';
import { bersihkanOverlayPentoldaki, TIM_PENTOLDAKI } from '../../shared/pentoldaki';
import { perTim } from '../../shared/tim';
import type { KeadaanPentoldaki, KejadianPentoldaki } from '../inti';
import { hitungTataPentoldaki, TATA_LAYAR_PENTOLDAKI } from '../rupa';
import { pasangSprite } from './bagian';
import { buatBalon } from './balon';
import { buatHasil } from './hasil';
import { buatKartu } from './kartu';
import { buatPapan } from './papan';
import { umumkan } from './pengumuman';
import { buatPin } from './pin';
import { buatSinema } from './sinema';
import { buatSpanduk, buatTeksBesar } from './spanduk';
import type { HudPentoldaki, LayarHud, OpsiHudPentoldaki } from './tipe';

export { HP_KRITIS } from './papan';
export type { CaraPentoldaki, HudPentoldaki, KomentarPentoldaki } from './tipe';

const PUDAR_MUAT_MS = 500;

const layarAwal = (akar: HTMLElement): LayarHud => ({
  akar,
  lebar: 540,
  tinggi: 960,
  tata: hitungTataPentoldaki(540, 960),
  overlay: bersihkanOverlayPentoldaki(),
  cara: { kataMaju: TIM_PENTOLDAKI.maju.kata, kataMundur: TIM_PENTOLDAKI.mundur.kata, komentar: true },
});

function ukurLayar(layar: LayarHud, persenAtas: number) {
  const { akar } = layar;
  // An element that is not laid out has a width of 0; the window's size then takes its place.
  layar.lebar = akar.clientWidth || innerWidth;
  layar.tinggi = akar.clientHeight || innerHeight;
  layar.tata = hitungTataPentoldaki(layar.lebar, layar.tinggi, persenAtas / 100);
  const { u, pitaAtas, pitaBawah, tanah, datar, sempit } = layar.tata;
  akar.style.setProperty('--atas', `${persenAtas}%`);
  akar.style.setProperty('--u', `${u}px`);
  akar.style.setProperty('--pita-atas', `${pitaAtas.toFixed(1)}px`);
  akar.style.setProperty('--tanah', `${tanah.toFixed(1)}px`);
  akar.style.setProperty('--pita-tinggi', `${(pitaBawah - pitaAtas).toFixed(1)}px`);
  // The ribbon of held gifts, in its 9:16 box, keeps off the boards and the banner.
  const kotak = Math.min(layar.tinggi, (layar.lebar * 16) / 9);
  // Counted from the top of the 9:16 box, not of the screen. At 540 × 1200 the box is 960 high, so
  // (1200 - 960) / 2 = 120 px come off; at 540 × 960 nothing does.
  const tempatPita = pitaAtas + 12.5 * u - (layar.tinggi - kotak) / 2;
  document.body.style.setProperty('--tempat-pita', datar ? '84%' : `${tempatPita.toFixed(1)}px`);
  akar.classList.toggle('pd-datar', datar);
  akar.classList.toggle('pd-sempit', sempit);
}

function pasangSentuh(akar: HTMLElement, { kendali, sentuh, onSentuh }: OpsiHudPentoldaki) {
  const q = new URLSearchParams(location.search);
  // One yes is enough: `sentuh: false` does not overrule the address or a coarse pointer. The
  // button is built in either case, and only the class tells the two apart.
  const dipakai = sentuh || q.get('hp') === '1' || q.get('sentuh') === '1' || matchMedia('(pointer: coarse)').matches;
  akar.classList.toggle('pd-pakai-sentuh', dipakai);
  pasangTombolSentuh(tambah(akar, 'pd-sentuh'), {
    kelas: 'pd-lompat',
    teks: 'LOMPAT',
    label: 'lompat',
    tekan({ timeStamp }) {
      kendali?.tekanSentuh(timeStamp);
      onSentuh?.();
    },
  });
}

/** Builds the parts, from the back to the front. */
function rakit(layar: LayarHud, opsi: OpsiHudPentoldaki) {
  const { akar } = layar;
  akar.classList.add('pd-hud');
  const sinema = buatSinema(akar);
  const papan = buatPapan(layar);
  // The boards come first because the pins need their elements as obstacles, and the balloons in
  // turn need the pins.
  const pin = buatPin(layar, papan.penghalang);
  const lapisBalon = tambah(akar, 'pd-balon-lapis');
  const kolom = perTim((tim) => tambah(akar, `pd-kolom ${tim}`));
  const kartu = buatKartu(kolom, layar);
  const balon = buatBalon(lapisBalon, kolom, pin, layar);
  const spanduk = buatSpanduk(akar);
  const besar = buatTeksBesar(akar);
  const hasil = buatHasil(akar);
  const otomatis = penulisKelas(tambah(akar, 'pd-otomatis', 'lompat otomatis'), 'on');
  if (opsi.demo) tambah(akar, 'pd-demo', 'DEMO · interaksi contoh');
  pasangSentuh(akar, opsi);
  return { sinema, papan, pin, kartu, balon, spanduk, besar, hasil, otomatis };
}

/** The page elements over the canvas: scores, teams, cards and announcements. It decides nothing about the game. */
export function buatHudPentoldaki(akar: HTMLElement, opsi: OpsiHudPentoldaki = {}): HudPentoldaki {
  const layar = layarAwal(akar);
  const { sinema, papan, pin, kartu, balon, spanduk, besar, hasil, otomatis } = rakit(layar, opsi);
  let persenAtas = 0;

  function ukur() {
    ukurLayar(layar, persenAtas);
    pin.ukur();
  }

  // Cases that return are done; those that break, and events without a case, go on to `umumkan`.
  // The big text is therefore cleared before the new one is announced, never after it.
  function kejadian(isi: KejadianPentoldaki, _S: KeadaanPentoldaki, t: number) {
    switch (isi.t) {
      case 'gift':
        return kartu.gift(isi);
      case 'like':
      case 'follow':
      case 'share':
        return kartu.gratis(isi, t);
      case 'sinemaMulai':
        // The race's texts would lie on the scene.
        besar.kosongkan();
        return sinema.kejadian(isi, t);
      case 'sinemaGabung':
      case 'sinemaDuel':
      case 'sinemaAntre':
      case 'sinemaSelesai':
        return sinema.kejadian(isi, t);
      case 'hasil':
        return hasil.tampilkan(isi.hasil);
      case 'ronde':
        besar.kosongkan();
        kartu.rondeBaru();
        hasil.sembunyikan();
        break;
      case 'hitung':
        besar.kosongkan();
    }
    umumkan(hud, isi, t);
  }

  const hud: HudPentoldaki = {
    kejadian,
    ukur,
    besar: besar.tampilkan,
    spanduk: spanduk.tampilkan,
    komentar: balon.komentar,
    sinemaAktif: sinema.aktif,
    belumDibaca: kartu.belumDibaca,
    // Read at the time of the call, as each measurement puts a new object in `layar.tata`.
    datar: () => layar.tata.datar,
    setKualitas: (level) => void akar.classList.toggle('pd-rendah', level === 'rendah'),
    perbarui(S, inti, daftarPin, t) {
      // Pins and balloons may have to read their boxes: first, while the page is still laid out.
      pin.perbarui(daftarPin, t);
      balon.perbarui(t);
      kartu.perbarui(t);
      sinema.perbarui(S, t);
      papan.perbarui(S, inti, t);
      otomatis(S.host.otomatis && S.fase === 'main');
      besar.perbarui(t);
      spanduk.perbarui(t);
      hasil.perbarui(S);
    },
    setOverlay(saklar) {
      layar.overlay = bersihkanOverlayPentoldaki(saklar);
      // Only a switch that is exactly false hides something.
      for (const [nama, nilai] of Object.entries(layar.overlay))
        akar.classList.toggle(`tanpa-${nama}`, nilai === false);
      papan.segarkan();
      // Boards that a switch has hidden or shown change the room for the pins.
      pin.ukur();
    },
    setAtas(persen) {
      persenAtas = saringReal(persen, 0, 100 * TATA_LAYAR_PENTOLDAKI.atasMaks, 0);
      ukur();
    },
    setCara(cara) {
      // Merged, so a change of one join word leaves the other settings as they were.
      Object.assign(layar.cara, cara);
      papan.segarkan();
    },
    pasangSeniUi() {
      pasangSprite(akar);
      hasil.pasangPiala();
      pin.ukur();
    },
    muatSelesai() {
      const muat = akar.querySelector('.pd-muat');
      muat?.classList.add('pergi');
      setTimeout(() => muat?.remove(), PUDAR_MUAT_MS);
      // The fonts have come since the pins were measured.
      pin.ukur();
    },
  };

  if (typeof ResizeObserver === 'function') new ResizeObserver(ukur).observe(akar);
  else addEventListener('resize', ukur);
  // The observer reports only later, so this call replaces the 540 × 960 before the caller gets
  // the object.
  ukur();
  return hud;
}
