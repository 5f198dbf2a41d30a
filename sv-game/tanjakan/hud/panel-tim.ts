/*
 * Builds a panel of gift rows for each team and lights a row up when its gift arrives. bangun
 * writes the markup from k.items and files each row in entri under its item's id; sorot, skala and
 * update find their rows there, so they have an effect on rows only after bangun. Running
 * highlights live in the sorot map, where update counts them down and padam ends them. The rows
 * are written as HTML, so names and titles pass through amankanTeksHud first.
 */
import { banyakLike } from '../../runtime/hud/panduan';
import { tulisAkhirNama } from '../../runtime/hud/penulis';
import { ambilMilik } from '../../shared/bersih/saring';
import { ADEGAN_25 } from '../../shared/tanjakan/adegan-25d';
import { teksMeterTanjakan } from '../../shared/tanjakan/meter';
import type { ItemPanduan } from '../../shared/tanjakan/panduan';
import { METER_PER_KOIN } from '../../shared/tanjakan/tangga';
import { NAMA_AKSI } from '../../shared/tanjakan/tanpa-teks.tetap';
import { type Kotak, luasTumpang } from '../../shared/tanjakan/zona';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import { amankanTeksHud, fmtAngka, namaAksi25, pisahSatuanM, potongNama } from './ikon';
import { lencanaItem } from './kartu-aksi';
import type { KonteksHud } from './konteks';
import { kePiksel, ukurWidget } from './rintangan';
import { saatBerubah } from './saat-berubah';

const UMUR_SOROT = 2.6;
const GARIS: Record<Tim, string> = { maju: '#13210c', mundur: '#2a0c09' };

/**
 * The item is kept beside its elements because a new metre scale writes the description again
 * without a rebuild.
 */
interface Entri {
  item: ItemPanduan;
  el: HTMLElement;
  teks: HTMLElement;
}

/**
 * One running highlight: the gifts summed since it lit up, the last sender known by name, and the
 * time left, in the unit of dt.
 */
interface Sorot {
  n: number;
  by: string;
  umur: number;
}

/** The panels of both teams: what each gift does for them, lit up when the gift arrives. */
export function buatPanelTim(k: KonteksHud) {
  const badan: Record<Tim, HTMLElement> = {
    maju: k.bungkus.pahlawan.querySelector('.ph')!,
    mundur: k.bungkus.penjahat.querySelector('.ph')!,
  };
  const wtGift = k.el('wt-gift');
  const entri = new Map<string, Entri>();
  const sorot = new Map<string, Sorot>();
  /** Metre scale of the running round, 0 before one is known. */
  let skala = 0;

  /**
   * What a gift on the board does in the running round. The guide follows the streamer's rules at once, but a new length
   * of the road, and with it the metres of a coin, waits for the next round.
   */
  const ketItem = ({ id, ket, tim, koin }: ItemPanduan) =>
    skala > 0 && koin > 0 && id.startsWith('papan-')
      ? teksMeterTanjakan({ meterKoin: skala * METER_PER_KOIN }, tim, koin)
      : ket;
  /** How many likes push so far stands in the row's name, which the panels can do without. */
  const isiLike = (item: ItemPanduan) =>
    !k.overlay.ph.nama && banyakLike(item) ? `<small>${banyakLike(item)} like</small> ` : '';
  const isiKet = (item: ItemPanduan) =>
    isiLike(item) + (k.overlay.ph.gaya === 'klasik' ? amankanTeksHud(ketItem(item)) : pisahSatuanM(ketItem(item)));

  /** In the 2.5D look the guide's own names give way to that look's. */
  function namaItem(item: ItemPanduan): string {
    // Only the leading standard label is exchanged and the rest of the name stays: if the label
    // "AB" becomes "CD", "AB ×3" turns into "CD ×3". An item with its own icon, or a name that
    // does not begin with the label, is left as it is.
    const label = ambilMilik(NAMA_AKSI, item.kind);
    if (k.tampilan !== '2.5d' || item.ikon || !label || !item.nama.startsWith(label)) return item.nama;
    const baru = namaAksi25(item.kind, item.tim === 'maju' ? 'bantuan' : 'musuh');
    return baru ? baru + item.nama.slice(label.length) : item.nama;
  }

  // Both styles must contain .ph-ket and .ph-sorot: skala and bangunPanel look them up in the row
  // and count on finding them.
  function markup(item: ItemPanduan, i: number): string {
    const aksi = k.gambarAksi(item.km || item.kind, 'ph-aksi');
    const lencana = lencanaItem(k, item, 'ph-ikon', 'ph-gift');
    const nama = `<span class="ph-nama">${amankanTeksHud(namaItem(item))}</span><b class="ph-sorot akhir-nama"></b>`;
    const klasik = k.overlay.ph.gaya === 'klasik';
    const isi = klasik
      ? `<span class="ph-gbr">${aksi}${lencana}</span><span class="ph-teks"><b class="ph-ket">${isiKet(item)}</b>${nama}</span>`
      : `<span class="ph-dasar"></span>${aksi}${lencana}<b class="ph-ket">${isiKet(item)}</b>${nama}`;
    return `<div class="ph-item" data-ev="${amankanTeksHud(item.id)}" style="--ke:${i}">${isi}</div>`;
  }

  function bangunPanel(tim: Tim) {
    const { ph } = k.overlay;
    const maju = tim === 'maju';
    const el = badan[tim];
    const kelas = ['ph', maju ? 'kiri' : 'kanan'];
    if (ph.gaya === 'klasik') kelas.push('klasik');
    else kelas.push('v', `gaya-${ph.gaya}`);
    for (const saklar of ['ket', 'nama', 'gift'] as const) if (ph[saklar]) kelas.push(saklar);
    if (ph.gaya === 'klasik' && ph.posKet === 'bawah') kelas.push('ket-bawah');
    // This drops every other class of the panel, among them the mendatar that terapkanLetakHud
    // sets, so the layout has to be applied after a build.
    el.className = kelas.join(' ');
    el.style.setProperty('--uk-aksi', String(ph.ukAksi / 100));
    el.style.setProperty('--uk-gift', String(ph.ukGift / 100));
    el.style.setProperty('--warna', maju ? ph.warnaKiri : ph.warnaKanan);
    el.style.setProperty('--garis', GARIS[tim]);
    // The setting is divided by 10.8 to give multiples of --u: 54 becomes 5.000.
    el.style.setProperty('--jarak', `calc(var(--u)*${(ph.jarak / 10.8).toFixed(3)})`);

    const items = k.items.filter((item) => item.tim === tim);
    // Four rows still count as short, five do not.
    el.classList.toggle('pendek', items.length < 5);
    const judul = amankanTeksHud(maju ? ph.kiri : ph.kanan);
    el.innerHTML = `<div class="ph-judul ${ph.huruf}">${judul}</div>${items.map(markup).join('')}`;
    const daftar = el.querySelectorAll<HTMLElement>('.ph-item');
    // Rows and items pair up by position, which holds because markup gives exactly one .ph-item
    // for each item. Ids have to be unique across both teams, as a repeated one would replace the
    // earlier entry.
    for (const [i, item] of items.entries()) {
      const satu = daftar[i];
      const teks = satu.querySelector<HTMLElement>('.ph-sorot')!;
      entri.set(item.id, { item, el: satu, teks });
    }
  }

  function bangunGiftWin() {
    // At most two gifts of a kind are shown, the first ones in the order of k.items.
    const baris = (kind: string, kelas: string, label: string) =>
      k.items
        .filter((item) => item.kind === kind)
        .slice(0, 2)
        .map(
          (item) =>
            `<span class="wt-g ${kelas}">${lencanaItem(k, item, 'wt-ik', '')}<b>${label}</b><small>${amankanTeksHud(item.gift || item.nama)}</small></span>`,
        );
    const isi = [...baris('winTambah', 'plus', '+1 WIN'), ...baris('winKurang', 'minus', '−1 WIN')];
    // The hint on choosing gifts is meant for the editor and the preview; in other modes the place
    // stays empty.
    const petunjuk = k.mode === 'atur' || k.mode === 'pratinjau';
    if (isi.length === 0 && petunjuk) {
      isi.push('<span class="wt-g kosong">Pilih gift WIN +1 / WIN −1 di Aksi game</span>');
    }
    wtGift.innerHTML = isi.join('');
  }

  function padam(id: string) {
    sorot.delete(id);
    entri.get(id)?.el.classList.remove('sorot');
  }

  /** A war's title, which shows for two seconds, may stand where a panel does. The 2D view has a lasting bar instead. */
  const minggir = saatBerubah((judul: Readonly<Kotak> | null) => {
    // The title comes in shares of the screen and is compared in pixels. Without a title kotak is
    // null and both panels come back.
    const kotak = judul && kePiksel(judul, k.root.clientWidth, k.root.clientHeight);
    for (const id of ['pahlawan', 'penjahat'] as const) {
      k.bungkus[id].classList.toggle('ph-minggir', kotak !== null && luasTumpang(ukurWidget(k, id), kotak) > 0);
    }
  });

  return {
    bangun() {
      // The old rows are about to be replaced, so entries and highlights that point to them must
      // go first; counts start again from nothing.
      entri.clear();
      sorot.clear();
      bangunGiftWin();
      for (const tim of DAFTAR_TIM) bangunPanel(tim);
    },
    sorot(id: string, n = 1, by = '') {
      // Ids without a row are ignored, so callers may report gifts that no panel shows.
      const satu = entri.get(id);
      if (!id || !k.overlay.ph.sorot || !satu) return;
      let catatan = sorot.get(id);
      if (!catatan) {
        catatan = { n: 0, by: '', umur: 0 };
        sorot.set(id, catatan);
      }
      // Gifts that arrive while the row is lit add up: 5 and then 3 show ×8, and the time starts
      // anew. A count below 1 is taken as 1, and a gift without a sender keeps the name shown
      // before.
      catatan.n += Math.max(1, n);
      if (by) catatan.by = potongNama(by, 18);
      catatan.umur = UMUR_SOROT;
      satu.el.classList.add('sorot');
      tulisAkhirNama(satu.teks, `×${fmtAngka(catatan.n)}${catatan.by && ' · '}`, catatan.by);
      const aksi = satu.el.querySelector<HTMLElement>('.ph-aksi');
      if (aksi) k.ulang(aksi, 'baru');
    },
    /** The running round's metre scale. */
    skala(baru: number) {
      if (baru === skala) return;
      skala = baru;
      // Only the descriptions are replaced, so a row that is lit stays lit through a change of
      // scale.
      for (const { item, el } of entri.values()) el.querySelector('.ph-ket')!.innerHTML = isiKet(item);
    },
    update(dt: number) {
      if (ADEGAN_25.tampilanElem !== '2d') minggir(ADEGAN_25.judulWar);
      for (const [id, catatan] of sorot) {
        catatan.umur -= dt;
        // padam deletes the entry being visited, which a Map allows during its own iteration.
        if (catatan.umur <= 0) padam(id);
      }
    },
  };
}
