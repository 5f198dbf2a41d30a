import { buatElemen } from '../../../runtime/elemen';
import { buatPanduan, pasangUnitU } from '../../../runtime/hud/kit';
import { pasangTombolHud, tombolSentuhTampil } from '../../../runtime/hud/lapis-main';
import { terapkanLetakCss } from '../../../runtime/kanvas/ukuran-render';
import type { BarisPanduan } from '../../../shared/aturan/event';
import type { Rekam } from '../../../shared/bersih/saring';
import type { OverlayLomba } from '../../../shared/lomba';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import type { AmbilStiker } from '../kanvas/stiker';
import type { RupaLomba } from '../pentas';
import { buatGabungLomba } from './gabung';
import { buatKreditLomba, tutupKomentarLomba, warnaiHudLomba } from './hud-dasar';
import { type LayarMuatLomba, tampilkanMuatLomba } from './layar-muat';
import { kelasLomba, type RupaHalaman } from './rupa';
import { buatLapisSentuh, letakkanLapisSentuh, type OpsiSentuh } from './sentuh';

/** The page elements that lie over a race's canvas. */
export interface AntarmukaLomba {
  readonly el: HTMLElement;
  /** Without rows the guide keeps those that it has. */
  setOverlay(ov: OverlayLomba, baris?: readonly BarisPanduan[] | null): void;
  /** Lays fields over the join settings. */
  setCara(cara: Rekam): void;
  gabung(nama: string, tim: Tim, bagaimana?: string): void;
  sorot(id: string, kali: number): void;
  /** The art has changed: the guide's pictures are made again. */
  segarkanGambar(): void;
  ukur(): void;
  lihatKredit(on: boolean): void;
  /** Hides the touch buttons for a while, whatever the settings say. Cheap enough for every step. */
  istirahatkanTombol(on: boolean): void;
  /** The phone's comments make way for the photo and the result card. Cheap enough for every step. */
  tandaiHasil(on: boolean): void;
  readonly muat: LayarMuatLomba;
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

function warnai(hud: HTMLElement, rupa: RupaLomba, { warna }: RupaHalaman) {
  warnaiHudLomba(hud, rupa, warna.muat);
  for (const tim of DAFTAR_TIM) hud.style.setProperty(`--${tim}-gabung`, warna.gabung[tim]);
}

/** An action's sticker as the address of a picture; "" when it cannot be made. */
function gambarPanduanLomba(stiker: AmbilStiker, kind: string): string {
  try {
    return stiker(kind, TINGGI_GAMBAR_PANDUAN).c.toDataURL('image/webp', MUTU_GAMBAR_PANDUAN);
  } catch {
    return '';
  }
}

/** The guide's two panels. While they are off, as they mostly are, no picture is encoded and no row lit for them. */
function buatPanduanLomba(hud: HTMLElement, { rupa, stiker }: OpsiOverlayLomba) {
  const gambar = new Map<string, string>();
  const { labelTim } = rupa.teks;
  let tampil = false;
  const panel = buatPanduan(hud, {
    judul: { kiri: `Tim ${labelTim.maju}`, kanan: `Tim ${labelTim.mundur}` },
    gambar(kind) {
      if (tampil && !gambar.has(kind)) gambar.set(kind, gambarPanduanLomba(stiker, kind));
      return gambar.get(kind) ?? '';
    },
  });
  return {
    ...panel,
    setOverlay(ov: OverlayLomba, baris?: readonly BarisPanduan[] | null) {
      tampil = ov.panduan;
      panel.setOverlay(ov, baris);
    },
    sorot(id: string, kali: number) {
      if (tampil) panel.sorot(id, kali);
    },
    segarkanGambar() {
      gambar.clear();
      panel.setOverlay();
    },
  };
}

export function pasangOverlayDomLomba(hud: HTMLElement, opsi: OpsiOverlayLomba): AntarmukaLomba {
  const { q, rupa, halaman } = opsi;
  const gabung = buatGabungLomba(rupa, halaman);
  const sentuh = buatLapisSentuh(rupa, halaman, opsi);
  const kredit = buatKreditLomba(halaman);
  const layarMuat = buatElemen('div', kelasLomba(halaman, 'muat'));
  const muat = tampilkanMuatLomba(layarMuat, halaman, opsi.tips);

  let istirahat = false;

  function istirahatkanTombol(on: boolean) {
    if (on !== istirahat) sentuh.style.visibility = on ? 'hidden' : '';
    istirahat = on;
  }

  function lihatKredit(on: boolean) {
    kredit.hidden = !on;
  }

  warnai(hud, rupa, halaman);
  hud.classList.add(...kelasLomba(halaman, 'hud').split(' '), 'komentar-sebaris');
  hud.append(gabung.strip, gabung.kabar, sentuh, kredit, layarMuat);
  const ukurUnit = pasangUnitU(hud);
  const panduan = buatPanduanLomba(hud, opsi);
  pasangTombolHud(q, kredit, panduan);

  return {
    el: hud,
    setOverlay(ov, baris) {
      sentuh.hidden = !tombolSentuhTampil(q, ov.kendali);
      hud.style.setProperty('--ruang-atas', `${ov.ruangAtas}%`);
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
      ukurUnit();
      panduan.ukur();
    },
    lihatKredit,
    istirahatkanTombol,
    tandaiHasil: tutupKomentarLomba,
    muat,
  };
}
