import { buatPanduan } from '../../../runtime/hud/kit';
import { pasangTombolHud, tombolSentuhTampil } from '../../../runtime/hud/lapis-main';
import { terapkanLetakCss } from '../../../runtime/kanvas/ukuran-render';
import type { BarisPanduan } from '../../../shared/aturan/event';
import type { Rekam } from '../../../shared/bersih/saring';
import type { OverlayLomba } from '../../../shared/lomba';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import type { AmbilStiker } from '../kanvas/stiker';
import type { RupaLomba } from '../pentas';
import { buatGabungLomba } from './gabung';
import { type HudDasarLomba, pasangHudDasarLomba } from './hud-dasar';
import type { RupaHalaman } from './rupa';
import { buatLapisSentuh, letakkanLapisSentuh, type OpsiSentuh } from './sentuh';

/** The page elements that lie over a race's canvas. */
export interface AntarmukaLomba extends HudDasarLomba {
  /** Without rows the guide keeps those that it has. */
  setOverlay(ov: OverlayLomba, baris?: readonly BarisPanduan[] | null): void;
  /** Lays fields over the join settings. */
  setCara(cara: Rekam): void;
  gabung(nama: string, tim: Tim, bagaimana?: string): void;
  sorot(id: string, kali: number): void;
  /** The art has changed: the guide's pictures are made again. */
  segarkanGambar(): void;
  /** Hides the touch buttons for a while, whatever the settings say. Cheap enough for every step. */
  istirahatkanTombol(on: boolean): void;
  /** Hides the gift guide for a while. Cheap enough for every frame. */
  tutupPanduan(on: boolean): void;
}

export interface OpsiOverlayLomba extends OpsiSentuh {
  q: URLSearchParams;
  rupa: RupaLomba;
  halaman: RupaHalaman;
  stiker: AmbilStiker;
  tips(): readonly string[];
}

const TINGGI_GAMBAR_PANDUAN = 120;
const MUTU_GAMBAR_PANDUAN = 0.9;
/** HUD units of an entry of the guide: a phone's viewers read its caption. */
const TINGGI_PANDUAN = 11;

/** An action's sticker as the address of a picture; "" when it cannot be made. */
function gambarPanduanLomba(stiker: AmbilStiker, kind: string): string {
  try {
    return stiker(kind, TINGGI_GAMBAR_PANDUAN).c.toDataURL('image/webp', MUTU_GAMBAR_PANDUAN);
  } catch {
    return '';
  }
}

/** The guide's two panels. */
function buatPanduanLomba(hud: HTMLElement, { rupa, stiker }: OpsiOverlayLomba) {
  const gambar = new Map<string, string>();
  const { labelTim } = rupa.teks;
  const panel = buatPanduan(hud, {
    judul: { kiri: `Tim ${labelTim.maju}`, kanan: `Tim ${labelTim.mundur}` },
    gambar(kind) {
      if (!gambar.has(kind)) gambar.set(kind, gambarPanduanLomba(stiker, kind));
      return gambar.get(kind) ?? '';
    },
    tinggiBaca: () => TINGGI_PANDUAN,
  });
  return {
    ...panel,
    segarkanGambar() {
      gambar.clear();
      panel.setOverlay();
    },
  };
}

export function pasangOverlayDomLomba(el: HTMLElement, opsi: OpsiOverlayLomba): AntarmukaLomba {
  const { q, rupa, halaman, tips } = opsi;
  const gabung = buatGabungLomba(rupa, halaman);
  const sentuh = buatLapisSentuh(rupa, halaman, opsi);
  const hud = pasangHudDasarLomba(el, { ...halaman, warna: rupa, langit: halaman.warna.muat, tips }, [
    gabung.strip,
    gabung.kabar,
    sentuh,
  ]);
  const panduan = buatPanduanLomba(el, opsi);
  let istirahat = false;

  for (const tim of DAFTAR_TIM) el.style.setProperty(`--${tim}-gabung`, halaman.warna.gabung[tim]);
  pasangTombolHud(q, hud.kredit, panduan);

  return {
    ...hud,
    setOverlay(ov, baris) {
      sentuh.hidden = !tombolSentuhTampil(q, ov.kendali);
      el.style.setProperty('--ruang-atas', `${ov.ruangAtas}%`);
      terapkanLetakCss(gabung.strip, ov, 'cara');
      letakkanLapisSentuh(sentuh, rupa, halaman, ov);
      panduan.setOverlay(ov, baris);
      gabung.setSaklar(ov);
    },
    setCara: gabung.setCara,
    gabung: gabung.gabung,
    sorot: panduan.sorot,
    segarkanGambar: panduan.segarkanGambar,
    ukur() {
      hud.ukur();
      panduan.ukur();
    },
    istirahatkanTombol(on) {
      if (on !== istirahat) sentuh.style.visibility = on ? 'hidden' : '';
      istirahat = on;
    },
    tutupPanduan: (on) => void el.classList.toggle('kit-sinema-on', on),
  };
}
