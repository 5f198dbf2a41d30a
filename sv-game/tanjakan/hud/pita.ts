import { ADEGAN_25 } from '../../shared/tanjakan/kanvas-25d';
import type { Tim } from '../../shared/tim';
import { type AksiTampil, barisPengirim, bergabung, gabungkan, teksMeterAksi } from './kartu-aksi';
import type { KonteksHud } from './konteks';
import { kotakKomentar } from './rintangan';

const UMUR = 4.2;
const UMUR_MAKS = 7;
const TAMBAH_UMUR = 1.2;
const MAKS_TUNGGU = 3;
const LAMA_KELUAR_MS = 500;
/** Its band ends above the lower edge of its box. */
const BAGIAN_TAMPAK = 0.95;

interface Pita extends AksiTampil {
  el: HTMLElement;
  umur: number;
  keluar: boolean;
}

/** The ribbon across the screen for the biggest gifts: one shows, the others wait, and the sides take turns. */
export function buatPita(k: KonteksHud) {
  const lapis = k.el('h-sp5');
  const tunggu: AksiTampil[] = [];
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

  function tampilkanBerikut() {
    if (kini || tunggu.length === 0) return;
    const lain = tunggu.findIndex(({ sisi }) => sisi !== sisiLalu);
    const [aksi] = tunggu.splice(Math.max(0, lain), 1);
    const el = document.createElement('div');
    el.className = `sp-pita ${aksi.sisi === 'maju' ? 'kiri' : 'kanan'}`;
    el.innerHTML = `<span class="sp-pita-latar"></span><span class="sp-pita-garis"></span><span class="sp-jet"><i class="sp-jet-api"></i><i class="sp-jet-asap a"></i><i class="sp-jet-asap b"></i>${k.gambarAksi(aksi.kind, '', true)}</span><div class="sp-pita-teks"><b class="sp-pita-nama"></b><span class="sp-pita-dari"></span><b class="sp-pita-angka"></b></div><i class="sp-pita-kilat"></i>`;
    const nama = k.namaAksi(aksi.kind, aksi.sisi === 'maju' ? 'bantuan' : 'musuh');
    el.querySelector('.sp-pita-nama')!.textContent = `${nama.toUpperCase()}!`;
    kini = { ...aksi, el, umur: UMUR, keluar: false };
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
      if (kini && !kini.keluar && bergabung(kini, aksi)) {
        gabungkan(kini, aksi);
        kini.umur = Math.min(kini.umur + TAMBAH_UMUR, UMUR_MAKS);
        tulis(kini);
        return;
      }
      const menunggu = tunggu.find((satu) => bergabung(satu, aksi));
      const setim = tunggu.filter(({ sisi }) => sisi === aksi.sisi);
      if (menunggu) gabungkan(menunggu, aksi);
      // Who gives more than all who wait comes next: small gifts must not take the biggest one's ribbon.
      else if (setim.length > 0 && aksi.meter > setim.reduce((jumlah, { meter }) => jumlah + meter, 0))
        tunggu.splice(tunggu.indexOf(setim[0]), 0, { ...aksi });
      else if (setim.length < MAKS_TUNGGU) tunggu.push({ ...aksi });
      tampilkanBerikut();
    },
    segarkan: () => kini && tulis(kini),
    update(dt: number) {
      if (!kini || kini.keluar) return;
      kini.umur -= dt;
      if (kini.umur <= 0) keluarkan(kini);
    },
  };
}
