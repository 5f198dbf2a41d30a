import '../../../runtime/hud/komentar-ringkas.css';
import './gaya.css';
import { buatElemen } from '../../../runtime/elemen';
import { buatPanduan, pasangUnitU } from '../../../runtime/hud/kit';
import { pasangTombolHud, tombolSentuhTampil } from '../../../runtime/hud/lapis-main';
import { terapkanLetakCss } from '../../../runtime/kanvas/ukuran-render';
import type { BarisPanduan } from '../../../shared/aturan/event';
import type { Rekam } from '../../../shared/bersih/saring';
import type { OverlayTangga } from '../../../shared/tangga/overlay';
import { urlGiftTangga } from '../../seni/alamat';
import { JUDUL_TIM } from '../../tabel-gift';
import type { SlotFoto } from '../../tipe-visual';
import { buatLapisFoto } from './foto';
import { buatGabung } from './gabung';
import { buatLayarMuatTangga, type LayarMuat } from './layar-muat';
import { buatPanelSentuh, type OpsiSentuh } from './sentuh';

/** The page elements that lie over the canvas. The game never reads them back. */
export interface HudTangga {
  /** The container: lay it over the canvas, then call `ukur`. */
  readonly el: HTMLElement;
  readonly muat: LayarMuat;
  /** After every frame: the senders' photos on their chips, or null for none. */
  fotoLencana(slot: readonly SlotFoto[] | null): void;
  /** Both lay their fields over those that they were given before; without rows the guide keeps its own. */
  setOverlay(setelan?: Partial<OverlayTangga> | null, baris?: readonly BarisPanduan[] | null): void;
  setCara(cara?: Rekam | null): void;
  gabung(nama?: string, tim?: string): void;
  /** Lights up the guide's row of an event. */
  sorot(id: string, kali?: number): void;
  /** The host's facing, which the button MAJU shows. */
  arah(arah: number): void;
  /** While gift cards are up, their names show through the touch buttons; in a pause, when these do nothing, they are gone. */
  beriJalan(kartu: boolean, jeda: boolean): void;
  ukur(): void;
  lihatKredit(tampil: boolean): void;
  /** The pictures have come, so the guide can show them. */
  asetSiap(): void;
}

/** HUD units at which a row of the guide can be read on a phone. */
const TINGGI_PANDUAN = 11;

const KREDIT: string =
  import.meta.env?.VITE_KREDIT_TANGGA ?? 'Menara, tokoh, aksi, efek, suara, musik & tampilan: Sorvani.';

export function buatHudTangga(el: HTMLElement, opsi: OpsiSentuh): HudTangga {
  const q = new URLSearchParams(location.search);
  const setelan: Partial<OverlayTangga> = { kendali: true, cara: true };
  const foto = buatLapisFoto();
  const gabung = buatGabung();
  const sentuh = buatPanelSentuh(opsi);
  const kredit = buatElemen('div', 'tg-kredit', [
    buatElemen('b', '', 'Kredit Undakan Langit'),
    buatElemen('p', '', KREDIT),
    buatElemen('small', '', 'Tekan K untuk menutup'),
  ]);
  const layarMuat = buatElemen('div', 'tg-muat');
  el.classList.add('tg-hud', 'komentar-sebaris');
  el.append(foto.el, gabung.strip, gabung.kabar, sentuh.el, kredit, layarMuat);

  const ukurUnit = pasangUnitU(el);
  const panduan = buatPanduan(el, {
    judul: { kiri: JUDUL_TIM.bantuan, kanan: JUDUL_TIM.musuh },
    gambar: urlGiftTangga,
    // A column is too narrow for the unit, which all its numbers share.
    ket: ({ ket }) => ket.replace(/ tangga$/, ''),
    tinggiBaca: () => TINGGI_PANDUAN,
  });
  pasangTombolHud(q, kredit, panduan);

  return {
    el,
    muat: buatLayarMuatTangga(layarMuat),
    fotoLencana: foto.tata,
    setOverlay(baru, baris) {
      Object.assign(setelan, baru);
      sentuh.el.hidden = !tombolSentuhTampil(q, setelan.kendali !== false);
      el.style.setProperty('--ruang-atas', `${Number(setelan.ruangAtas) || 0}%`);
      terapkanLetakCss(gabung.strip, setelan, 'cara');
      panduan.setOverlay(baru, baris);
      gabung.setSaklar(setelan.cara !== false);
    },
    setCara: gabung.setCara,
    gabung: gabung.umumkan,
    sorot: panduan.sorot,
    arah: sentuh.arah,
    beriJalan: sentuh.beriJalan,
    ukur() {
      ukurUnit();
      panduan.ukur();
    },
    lihatKredit(tampil) {
      kredit.hidden = !tampil;
    },
    asetSiap: () => panduan.setOverlay(),
  };
}
