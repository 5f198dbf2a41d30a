import { lebihDariSemua, sudahLama } from '../../runtime/terbesar';
import { ADEGAN_25 } from '../../shared/tanjakan/kanvas-25d';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import { type AksiTampil, barisPengirim, bergabung, gabungkan, teksMeterAksi } from './kartu-aksi';
import type { KonteksHud } from './konteks';
import { kotakKomentar } from './rintangan';

const UMUR = 4.2;
const UMUR_MAKS = 7;
const TAMBAH_UMUR = 1.2;
/** With more than this of a team waiting a ribbon stays just long enough to be read, so that the last one is not minutes late. */
const RAMAI = 3;
const UMUR_RAMAI = 2.6;
/** So long it takes to read one, s. */
const TERBACA = 2;
const MAKS_TUNGGU = 8;
const LAMA_KELUAR_MS = 500;
/** Its band ends above the lower edge of its box. */
const BAGIAN_TAMPAK = 0.95;

interface Pita extends AksiTampil {
  el: HTMLElement;
  umur: number;
  /** Seconds for which it could be read. */
  tampil: number;
  keluar: boolean;
}

/** So big a gift never stands under another's name. */
const semilik = (lama: AksiTampil, baru: AksiTampil) => lama.by === baru.by && bergabung(lama, baru);

/** The ribbon across the screen for the biggest gifts: one shows, the others wait, and the sides take turns. */
export function buatPita(k: KonteksHud) {
  const lapis = k.el('h-sp5');
  /** With the seconds for which each has waited. */
  const tunggu: (AksiTampil & { tunggu: number })[] = [];
  let kini: Pita | null = null;
  let sisiLalu: Tim | '' = '';

  function tulis(pita: Pita) {
    pita.el.querySelector('.sp-pita-dari')!.innerHTML = barisPengirim(k, pita);
    pita.el.querySelector('.sp-pita-angka')!.textContent = teksMeterAksi(k, pita);
  }

  /** Raises a ribbon whose figures the viewers' comments would hide. */
  function hindariKomentar(el: HTMLElement) {
    const komentar = Math.min(...kotakKomentar(k).map(({ y }) => y));
    const tinggi = BAGIAN_TAMPAK * el.offsetHeight;
    if (el.offsetTop + tinggi <= komentar) return;
    el.style.top = `${(100 * Math.max(0, komentar - tinggi)) / lapis.clientHeight}%`;
  }

  const setim = (tim: Tim) => tunggu.filter(({ sisi }) => sisi === tim);
  const ramai = () => DAFTAR_TIM.some((tim) => setim(tim).length > RAMAI);

  /**
   * Lets a gift wait. Who gives more than all who wait comes next, but for those who have waited long; where too many wait, who
   * gave least does not show.
   */
  function antrekan(aksi: AksiTampil) {
    const ke = tunggu.findIndex((satu) => semilik(satu, aksi));
    const [baru = { ...aksi, tunggu: 0 }] = ke < 0 ? [] : tunggu.splice(ke, 1);
    if (ke >= 0) gabungkan(baru, aksi);
    const lain = tunggu.reduce((jumlah, { meter }) => jumlah + meter, 0);
    const tempat = ke < 0 ? tunggu.length : ke;
    const depan = tunggu.findLastIndex((satu) => sudahLama(satu.tunggu)) + 1;
    tunggu.splice(lebihDariSemua(baru.meter, lain) ? Math.min(depan, tempat) : tempat, 0, baru);
    const milik = setim(aksi.sisi);
    if (milik.length <= MAKS_TUNGGU) return;
    const terkecil = milik.reduce((a, b) => (b.meter <= a.meter ? b : a));
    tunggu.splice(tunggu.indexOf(terkecil), 1);
  }

  function tampilkanBerikut() {
    if (kini || tunggu.length === 0) return;
    const umur = ramai() ? UMUR_RAMAI : UMUR;
    const lain = tunggu.findIndex(({ sisi }) => sisi !== sisiLalu);
    const [aksi] = tunggu.splice(Math.max(0, lain), 1);
    const el = document.createElement('div');
    el.className = `sp-pita ${aksi.sisi === 'maju' ? 'kiri' : 'kanan'}`;
    el.innerHTML = `<span class="sp-pita-latar"></span><span class="sp-pita-garis"></span><span class="sp-jet"><i class="sp-jet-api"></i><i class="sp-jet-asap a"></i><i class="sp-jet-asap b"></i>${k.gambarAksi(aksi.kind, '', true)}</span><div class="sp-pita-teks"><b class="sp-pita-nama"></b><span class="sp-pita-dari"></span><b class="sp-pita-angka"></b></div><i class="sp-pita-kilat"></i>`;
    const nama = k.namaAksi(aksi.kind, aksi.sisi === 'maju' ? 'bantuan' : 'musuh');
    el.querySelector('.sp-pita-nama')!.textContent = `${nama.toUpperCase()}!`;
    kini = { ...aksi, el, umur, tampil: 0, keluar: false };
    sisiLalu = aksi.sisi;
    tulis(kini);
    lapis.append(el);
    ADEGAN_25.adaPitaGift = lapis.clientWidth > lapis.clientHeight;
    hindariKomentar(el);
  }

  function keluarkan(pita: Pita) {
    pita.keluar = true;
    pita.el.classList.add('keluar');
    setTimeout(() => {
      pita.el.remove();
      kini = null;
      ADEGAN_25.adaPitaGift = false;
      tampilkanBerikut();
    }, LAMA_KELUAR_MS);
  }

  return {
    tambah(aksi: AksiTampil) {
      // What joins one that is about to leave could not be read.
      if (kini && !kini.keluar && semilik(kini, aksi) && (tunggu.length === 0 || kini.umur >= TERBACA)) {
        gabungkan(kini, aksi);
        // Who gives without a pause may not keep the others from their ribbons.
        if (tunggu.length === 0) kini.umur = Math.min(kini.umur + TAMBAH_UMUR, UMUR_MAKS);
        tulis(kini);
        return;
      }
      antrekan(aksi);
      tampilkanBerikut();
    },
    segarkan: () => kini && tulis(kini),
    belumDibaca: () => (kini && kini.tampil < TERBACA ? [kini, ...tunggu] : tunggu),
    semua: (): AksiTampil[] => (kini ? [kini, ...tunggu] : tunggu),
    update(dt: number) {
      for (const satu of tunggu) satu.tunggu += dt;
      // Behind the announcement of another's special move nobody can read it.
      if (!kini || kini.keluar || (ADEGAN_25.jurus ?? kini.by) !== kini.by) return;
      kini.umur -= dt;
      kini.tampil += dt;
      if (kini.umur <= 0) keluarkan(kini);
    },
  };
}
