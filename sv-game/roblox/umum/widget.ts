import { adalahRekam, keRekam } from '../../shared/bersih/saring';
import type { DefinisiGameRoblox } from '../../shared/roblox/tipe';
import { buatSlot } from '../bersama/halaman';
import { buatAjakan } from './ajakan';
import { buatJuara } from './juara';
import { buatKartuAksi } from './kartu-aksi';
import { buatPelukisPapan, type SlotWidget } from './papan';
import { bacaEfek, bacaHasil, bacaSorot, bacaTangga, type Tangga } from './pesan';
import { buatSorot } from './sorot';
import { buatTangga } from './tangga';

export interface OpsiWidgetRoblox {
  K: DefinisiGameRoblox;
  /** The widgets to show, all when it is empty. The others are filled all the same. */
  hanya: readonly string[];
  /** The one widget stands in the top left corner. */
  satuPojok: boolean;
}

/** A game's widgets. Every operation takes its message as it came, and cleans it. */
export interface WidgetRoblox {
  readonly W: SlotWidget;
  /** The last ladder that was accepted. */
  readonly tangga: Tangga | null;
  setTangga(tangga: unknown): void;
  /** A gift's card and its rows' pulse, or a spotlight. */
  aksi(efek: unknown): void;
  papan(papan: unknown): void;
  /** A sticky card does not go by itself. */
  juara(hasil: unknown, lekat?: boolean): void;
  sorot(sorot: unknown, lekat?: boolean): void;
  sembunyikanJuara(): void;
  sembunyikanSorot(): void;
  /** Takes away the gifts' cards and the names on the ladder. */
  kosongkanAksi(): void;
}

export function buatWidgetRoblox(root: HTMLElement, { K, hanya, satuPojok }: OpsiWidgetRoblox): WidgetRoblox {
  const W: SlotWidget = Object.fromEntries(K.WIDGET.map((id) => [id, buatSlot(id)]));
  const tampilkan = (id: string, nyala: boolean) =>
    W[id]?.classList.toggle('mati', !nyala || (hanya.length > 0 && !hanya.includes(id)));
  for (const id of K.WIDGET) tampilkan(id, true);
  W.aksi.classList.add('lr-aksi');
  root.classList.add('lr', `lr-${K.GAME}`);
  root.classList.toggle('satu', satuPojok);
  root.replaceChildren(...Object.values(W));

  const panelTangga = buatTangga(K, W.maju, W.ganggu);
  const kartuAksi = buatKartuAksi(W.aksi);
  const ajakan = buatAjakan(W.ajakan, K.GAME);
  const kartuJuara = buatJuara(root, W.juara, K);
  const kartuSorot = W.sorot ? buatSorot(W.sorot) : null;
  const lukisPapan = buatPelukisPapan(K, W);
  let tangga: Tangga | null = null;
  let duel = false;

  function setTangga(masuk: unknown) {
    const baru = bacaTangga(masuk);
    if (!baru) return;
    tangga = baru;
    panelTangga.tampilkan(baru);
    if (baru.kataIkut) ajakan.setKata(baru.kataIkut, baru.gratis.ikutNama);
    // The board of likes asks for some while it is empty.
    tampilkan('tap', baru.gratis.like);
  }

  const sorot = (masuk: unknown, lekat = false) => kartuSorot?.tampilkan(bacaSorot(masuk), lekat);

  function aksi(masuk: unknown) {
    const { by, sin } = keRekam(masuk);
    if (!by) return;
    if (sin) return sorot(masuk);
    const efek = bacaEfek(masuk);
    for (const { id, n } of efek.pecah) panelTangga.nyalakan(id, n, efek.by.name);
    kartuAksi.tambah(efek, tangga);
  }

  function papan(masuk: unknown) {
    if (!adalahRekam(masuk)) return;
    const terlukis = lukisPapan(masuk);
    duel = terlukis.duel ?? false;
    ajakan.setLobi(terlukis.lobi);
  }

  return {
    ...{ W, setTangga, aksi, papan, sorot },
    get tangga() {
      return tangga;
    },
    juara: (hasil, lekat = false) => kartuJuara.tampilkan(bacaHasil(hasil), lekat, duel),
    sembunyikanJuara: kartuJuara.sembunyikan,
    sembunyikanSorot: () => kartuSorot?.sembunyikan(),
    kosongkanAksi() {
      kartuAksi.kosongkan();
      panelTangga.padamkan();
    },
  };
}
