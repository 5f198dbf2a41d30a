/*
 * Runs the core of pentoldaki with its gift cards and scenes on a page that is just a tree of El
 * objects, and reads from that tree whose names are shown. An action goes through the bridge onto
 * the bus; each step drains the bus into the core, advances it and hands its events to the cards
 * or the scene. A saved potret fills the core before the HUD is built, and its waiting cards
 * follow once the HUD exists. The page's globals are in place only while the HUD is built or
 * stepped.
 */
import { bacaKartu, bukaKeadaan, potretData } from '../../../sv-game/pentoldaki/game/potret';
import { buatJembatanPentoldaki } from '../../../sv-game/pentoldaki/halaman/jembatan';
import { buatKartu } from '../../../sv-game/pentoldaki/hud/kartu';
import { buatSinema } from '../../../sv-game/pentoldaki/hud/sinema';
import type { LayarHud } from '../../../sv-game/pentoldaki/hud/tipe';
import { buatIntiPentoldaki, skalaWaktuAkhirPentoldaki } from '../../../sv-game/pentoldaki/inti';
import { buatBusGift } from '../../../sv-game/runtime/bus-gift';
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import {
  bersihkanOverlayPentoldaki,
  DAFTAR_KIND_PENTOLDAKI,
  meterAksiPentoldaki,
  pecahKoinPentoldaki,
} from '../../../sv-game/shared/pentoldaki';
import { DAFTAR_TIM, perTim } from '../../../sv-game/shared/tim';
import type { BarisMomen, Sebutan } from '../permainan';

/** An element of a page that only knows what is written into it. */
class El {
  textContent = '';
  innerHTML = '';
  isi: El[] = [];
  readonly style = { setProperty() {} };
  readonly dataset = {};
  private readonly kelas = new Set<string>();
  private induk?: El;
  readonly classList = {
    add: (nama: string) => void this.kelas.add(nama),
    remove: (...nama: string[]) => {
      for (const satu of nama) this.kelas.delete(satu);
    },
    toggle: (nama: string, ada: boolean) => void (ada ? this.kelas.add(nama) : this.kelas.delete(nama)),
  };
  set className(nama: string) {
    this.kelas.clear();
    for (const satu of nama.split(' ')) this.kelas.add(satu);
  }
  ada = (kelas: string) => this.kelas.has(kelas);
  /**
   * Searches the descendants, not the element itself, a parent before its children; a match is
   * searched for further matches inside it.
   */
  cari = (kelas: string): El[] => this.isi.flatMap((el) => [...(el.ada(kelas) ? [el] : []), ...el.cari(kelas)]);
  teks = (kelas: string) => this.cari(kelas)[0]?.textContent ?? '';
  append(...isi: (El | string)[]) {
    for (const el of isi) if (typeof el !== 'string') this.appendChild(el);
  }
  appendChild(el: El) {
    el.induk = this;
    this.isi.push(el);
    return el;
  }
  replaceChildren() {
    this.isi = [];
  }
  /**
   * Gives the parent a new array, so a loop still running over the old one is not disturbed.
   */
  remove() {
    if (this.induk) this.induk.isi = this.induk.isi.filter((el) => el !== this);
  }
  animate() {}
}

const HALAMAN = { document: { createElement: () => new El(), baseURI: 'http://localhost/game/' }, Image: El };

/** Lets the HUD find a page, and leaves none behind for other games. */
function diHalaman<T>(kerja: () => T): T {
  // A global that does not exist is noted as undefined, and later put back as undefined rather
  // than deleted.
  const luar = Object.fromEntries(Object.keys(HALAMAN).map((nama) => [nama, Reflect.get(globalThis, nama)]));
  Object.assign(globalThis, HALAMAN);
  try {
    return kerja();
  } finally {
    // Runs when `kerja` throws, too. `kerja` has to be synchronous: anything it awaits would go on
    // after the page is gone.
    Object.assign(globalThis, luar);
  }
}

/**
 * The count is the text without its non-digits: '×12' gives 12, while an empty text gives 0 and so
 * counts as 1.
 */
const sebut = (tempat: string, el: El): Sebutan => ({
  ...{ tempat, kartu: el, nama: el.teks('pd-pengirim') },
  n: Number(el.teks('pd-kali').replace(/\D/g, '')) || 1,
});

export const BARIS: BarisMomen = {
  game: 'pentoldaki',
  buka(aturan, potret) {
    const bus = buatBusGift();
    const inti = buatIntiPentoldaki({ aturan });
    const { S } = inti;
    const { S: lama, kartu: menunggu } = keRekam(potret);
    inti.dariPotret(bukaKeadaan(lama));
    // Empties the events queued so far without using them, so that the first step does not show
    // them as new.
    inti.kuras();
    const { aksi } = buatJembatanPentoldaki({ game: { ...inti, komentar: () => true, setCara() {} }, bus });
    const akar = new El();
    const kolom = perTim(() => akar.appendChild(new El()));
    const layar = { tata: { sempit: false }, overlay: bersihkanOverlayPentoldaki() } as LayarHud;
    const { kartu, sinema } = diHalaman(() => ({
      sinema: buatSinema(akar as never),
      kartu: buatKartu(kolom as never, layar),
    }));
    const [tayangan] = akar.cari('pd-sinema');
    const sebutSinema = (el: El) => sebut('sinema', el);
    for (const gift of bacaKartu(menunggu)) kartu.gift(gift);
    let t = 0;

    return {
      hz: 60,
      terima: aksi,
      // Each piece of the split counts once per gift: pieces with n 2 and 1, given 3 times, make 2
      // * 3 + 1 * 3 = 9.
      keping: ({ n = 1, koin = 0 }) => pecahKoinPentoldaki(koin).reduce((jumlah, satu) => jumlah + satu.n * n, 0),
      langkah: (dt) =>
        diHalaman(() => {
          inti.terima(bus.drain());
          inti.langkah(dt);
          // The HUD's clock follows the ending's own time scale, read after the core has stepped;
          // the core itself gets the plain dt.
          t += dt * (S.fase === 'akhir' ? skalaWaktuAkhirPentoldaki(S.akhirT) : 1);
          // Events are handed on before the cards and the scene are updated, so both show them
          // within the same step. Kinds that no branch takes are dropped.
          for (const kejadian of inti.kuras() ?? []) {
            if (kejadian.t === 'gift') kartu.gift(kejadian);
            else if (kejadian.t === 'ronde') kartu.rondeBaru();
            else if (kejadian.t !== 'sinemaSingkat' && kejadian.t.startsWith('sinema'))
              sinema.kejadian(kejadian as never, t);
          }
          kartu.perbarui(t);
          sinema.perbarui(S, t);
        }),
      sebutan: () => [
        ...DAFTAR_TIM.flatMap((tim) => kolom[tim].cari('pd-sp'))
          .filter((el) => !el.ada('pergi'))
          .map((el) => sebut('kartu', el)),
        // The scene's own card shows as it opens, the answering one for a moment.
        ...(tayangan.ada('on') && !tayangan.ada('kecil') ? tayangan.cari('pd-sin-utama') : []).map(sebutSinema),
        ...(tayangan.ada('lawan-on') ? tayangan.cari('pd-sin-lawan') : []).map(sebutSinema),
      ],
      diam: () => S.fase === 'sinema',
      potret: () => potretData(S, null, kartu.belumDibaca()),
      papan: () => ({
        ronde: S.ronde,
        nilai: Object.fromEntries(
          DAFTAR_TIM.flatMap((tim) => Object.entries(S.koinTim[tim]).map(([nama, { koin }]) => [nama, koin])),
        ),
      }),
      // Adds what has come in for both directions to what is still held back, so a waiting gift
      // counts already. With 10 and 5 in, and 3 held back of a kind worth 4 metres, it gives 10 +
      // 5 + 12 = 27.
      gerak() {
        const { mMasuk } = inti.akun();
        const tunda = DAFTAR_KIND_PENTOLDAKI.map((kind) => (S.tunda[kind]?.n ?? 0) * meterAksiPentoldaki(S.A, kind));
        return tunda.reduce((jumlah, meter) => jumlah + meter, mMasuk.maju + mMasuk.mundur);
      },
    };
  },
};
