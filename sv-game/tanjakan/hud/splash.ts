import { ambilMilik } from '../../shared/bersih/saring';
import { AKSI_WIN_GIFT, bersihkanGiftMenang } from '../../shared/tanjakan/gift-khusus';
import { AKSI_TANJAKAN, JENIS_LIKE, METER_PER_KOIN, tingkatAksi } from '../../shared/tanjakan/tabel';
import type { Tim } from '../../shared/tim';
import type { Golongan, KabarGift } from '../tipe';
import { komikAksi25 } from './ikon';
import {
  type AksiTampil,
  barisPengirim,
  bergabung,
  gabungkan,
  type KartuBersama,
  sebutPengirim,
  teksMeterAksi,
} from './kartu-aksi';
import { cariItem, type KonteksHud, timGolongan } from './konteks';
import { buatPita } from './pita';
import { susunKartu } from './susun-kartu';
import { buatTundaTeks, type TundaTeks } from './tunda-teks';

const MAKS_KARTU = 3;
const LAMA_KELUAR_MS = 450;
const UMUR = [1.5, 1.8, 2.1, 2.4];
const TINGKAT_PITA = 5;
/** Among the gifts that wait for a ribbon one for a WIN has the place of what the cheapest would push. */
const METER_WIN = METER_PER_KOIN * bersihkanGiftMenang(null).koin;
/** A card that is pushed out before this age, in s, has not even arrived: gifts come in a flood. */
const UMUR_BANJIR = 0.5;

const KOMIK_3D: Readonly<Record<string, string>> = {
  gokartKawan: 'WIU WIU!',
  gokartLawan: 'TIN TIN!',
  trukKawan: 'NGIUNG!',
  trukLawan: 'KREK!',
  buldoserKawan: 'NGIUNG!',
  buldoserLawan: 'GRAAK!',
  roket: 'WUSSH!',
  tnt: 'DUAR!',
  sapi: 'MOOO!',
  badai: 'WUSSH!',
};

/** A splash card. */
export interface Kartu extends AksiTampil, KartuBersama {
  /** 1 to 4. */
  tingkat: number;
  el: HTMLElement;
  umur: number;
  keluar: boolean;
  teks: TundaTeks;
}

const bagian = (kelas: string, banyak: number) => `<span class="${kelas}">${'<i></i>'.repeat(banyak)}</span>`;

/** The storm and the cow have no tier of their own in the table, but a weight on the screen. */
const tingkatSplash = (kind: string) => (kind === 'badai' ? 4 : tingkatAksi(kind));

/**
 * Shows pushes: cards of up to three at a time for small and middle gifts, a ribbon across the screen for big ones.
 * `jalurAdu` offers every push to the duel's road.
 */
export function buatSplash(k: KonteksHud, jalurAdu: (aksi: AksiTampil) => void) {
  const kolom: Record<Tim, HTMLElement> = {
    maju: k.bungkus.splash.querySelector('.sp-sisi.kiri')!,
    mundur: k.bungkus.splash.querySelector('.sp-sisi.kanan')!,
  };
  const pita = buatPita(k);
  const hasil = k.el('h-hasil');
  /** In order of creation, which is the order of stacking. */
  const kartu: Kartu[] = [];

  /** Stacking reads the layout: however many gifts a frame brings, it is done once. */
  let perluSusun = false;
  let skala = k.skala;

  const hidup = () => kartu.filter((satu) => !satu.keluar);
  function susun() {
    perluSusun = false;
    susunKartu(k, hidup());
  }

  function buang(satu: Kartu) {
    satu.el.remove();
    kartu.splice(kartu.indexOf(satu), 1);
  }

  function keluarkan(satu: Kartu) {
    satu.keluar = true;
    satu.el.classList.add('keluar');
    perluSusun = true;
    setTimeout(buang, LAMA_KELUAR_MS, satu);
  }

  function hiasan(kind: string, tingkat: number): string {
    if (kind === 'tnt' && k.tampilan === '3d') return `${bagian('sp-sumbu', 4)}<i class="sp-duar"></i>`;
    if (tingkat === 2) return bagian('sp-debu', 3);
    return tingkat === 3 ? `<i class="sp-retak"></i>${bagian('sp-puing', 6)}` : '';
  }

  function buat(aksi: AksiTampil, tingkat: number, banjir: boolean): Kartu {
    const { kind, sisi } = aksi;
    const tiga = k.tampilan === '3d';
    const el = document.createElement('div');
    el.className = `sp-kartu t${tingkat} ${sisi === 'maju' ? 'kiri' : 'kanan'}${kind === 'tnt' && tiga ? ' tnt' : ''}`;
    el.classList.toggle('banjir', banjir);
    const komik = tiga ? ambilMilik(KOMIK_3D, kind) : komikAksi25(kind);
    el.innerHTML = `<span class="sp-ekor"></span><div class="sp-isi"><span class="sp-latar"></span>${k.gambarAksi(kind, 'sp-aksi', true)}<div class="sp-teks"><b class="sp-nama"></b><span class="sp-dari"></span></div><b class="sp-angka"></b></div>${banjir ? '' : hiasan(kind, tingkat)}${komik ? `<b class="sp-komik">${komik}</b>` : ''}`;
    const g: Golongan = sisi === 'maju' ? 'bantuan' : 'musuh';
    el.querySelector('.sp-nama')!.textContent = k.namaAksi(kind, g).toUpperCase() + (tingkat >= 4 ? '!' : '');
    const dari = el.querySelector('.sp-dari')!;
    const angka = el.querySelector('.sp-angka')!;
    const satu: Kartu = {
      ...aksi,
      per: new Map(),
      tingkat,
      el,
      umur: UMUR[tingkat - 1],
      keluar: false,
      teks: buatTundaTeks(k, () => {
        dari.innerHTML = barisPengirim(k, satu);
        angka.textContent = teksMeterAksi(k, satu);
      }),
    };
    sebutPengirim(satu, aksi);
    satu.teks.tulis();
    return satu;
  }

  function tampilkan(aksi: AksiTampil, tingkat: number) {
    const sama = hidup().find((satu) => bergabung(satu, aksi));
    if (sama) {
      gabungkan(sama, aksi);
      sebutPengirim(sama, aksi);
      sama.umur = UMUR[sama.tingkat - 1];
      sama.teks.tulis();
      k.ulang(sama.el, 'baru');
      return;
    }
    const lama = hidup();
    const tertua = lama.length >= MAKS_KARTU ? lama[0] : undefined;
    const muda = tertua !== undefined && UMUR[tertua.tingkat - 1] - tertua.umur < UMUR_BANJIR;
    // In a flood a dozen cards would be on their way out at once, each with its dust: one is enough.
    const banjir = muda && lama.length < kartu.length;
    if (banjir) buang(tertua);
    else if (tertua) keluarkan(tertua);
    const baru = buat(aksi, tingkat, banjir);
    kartu.push(baru);
    kolom[aksi.sisi].append(baru.el);
    perluSusun = true;
  }

  const operasi = {
    splash(
      kind: string,
      n = 1,
      names: readonly string[] | string = [],
      golongan: Golongan | '' = '',
      ev = '',
      meter = Number.NaN,
    ) {
      const baris = ambilMilik(AKSI_TANJAKAN, kind);
      if (!baris?.dorong || JENIS_LIKE.has(kind)) return;
      const g = golongan || baris.g;
      const sisi = timGolongan(g);
      const daftarNama = typeof names === 'string' ? [names] : names;
      const aksi: AksiTampil = {
        kind,
        n,
        meter: Number.isFinite(meter) ? meter : Math.abs(baris.dorong) * n,
        by: daftarNama[0] ?? '',
        sisi,
        item: cariItem(k.items, ev, kind, sisi),
        ev,
      };
      jalurAdu(aksi);
      if (!k.tampil('splash')) return;
      if (k.opsi.splashBesar?.(kind, n, daftarNama, g, ev, meter)) return;
      const tingkat = tingkatSplash(kind);
      if (tingkat >= TINGKAT_PITA) pita.tambah(aksi);
      else tampilkan(aksi, Math.max(1, tingkat));
    },
    /** A gift that changes the WIN counter is dearer than most with a ribbon. The other views have a scene for it. */
    winGift(delta: number, by: string) {
      if (!by || !k.tampil('splash') || k.tampilan !== '3d') return;
      const sisi = delta > 0 ? 'maju' : 'mundur';
      const n = Math.abs(delta);
      pita.tambah({ kind: AKSI_WIN_GIFT[sisi], n, meter: n * METER_WIN, by, sisi });
    },
    /** A card that stands has yet to be read: it stays no longer than that takes. */
    belumDibaca(): KabarGift[] {
      const bersama = hidup().flatMap((satu) =>
        [...satu.per].map(([by, n]) => ({ ...satu, by, n, meter: (satu.meter * n) / satu.n })),
      );
      return [...bersama, ...pita.belumDibaca()];
    },
    susulkan({ kind, n, by, sisi, ev, meter }: KabarGift) {
      const win = ambilMilik(AKSI_TANJAKAN, kind)?.win;
      if (win) operasi.winGift(n * win, by);
      else operasi.splash(kind, n, by, sisi === 'maju' ? 'bantuan' : 'musuh', ev, meter);
    },
    /** On a new page the guide comes later than the gifts of the page before. */
    segarkanItem() {
      for (const satu of [...hidup(), ...pita.semua()]) {
        if (satu.ev) satu.item ??= cariItem(k.items, satu.ev, satu.kind, satu.sisi);
      }
      // They are written anew.
      skala = Number.NaN;
    },
    update(detik: number) {
      // Behind a round's result nobody can read them.
      const dt = hasil.matches('.tampil:not(.mati)') ? 0 : detik;
      // The first gifts after a reload come before the track's length does.
      if (skala !== k.skala) {
        skala = k.skala;
        for (const { teks } of hidup()) teks.tulis();
        pita.segarkan();
      }
      for (const satu of kartu) {
        if (satu.keluar) continue;
        satu.teks.susul();
        satu.umur -= dt;
        if (satu.umur <= 0) keluarkan(satu);
      }
      if (perluSusun) susun();
      pita.update(dt);
    },
    segarkan() {
      for (const satu of hidup()) satu.umur = UMUR[satu.tingkat - 1];
    },
    hidup,
    susun,
  };
  return operasi;
}
