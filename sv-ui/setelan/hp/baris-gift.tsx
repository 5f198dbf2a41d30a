/*
 * Draws one team's gifts in two forms: cards for changing a gift or switching it on and off, and
 * an ordered list for moving rows. Neither form writes settings; they report through callbacks and
 * show the rows that the parent passes in. In the ordered list the drag hook holds the dragged id,
 * its offset and its target place, and each draw works out from these how far every row shifts.
 * Drags report through onPindah with a place, arrows through onLangkah with a direction.
 */
import { type CSSProperties, useRef } from 'react';
import { Ikon } from '../../icons';
import type { BarisEvent } from '../../inti/model-game/definisi';
import type { InfoAksiBaris } from '../../inti/model-game/info-aksi';
import { PilHp, SakelarHp } from '../../kit/hp';
import { TEKS_HP } from '../../teks/teks-hp';
import { GambarAksiHp, IkonGiftHp } from './gambar-baris';
import { geserSaatSeret, teksInfoBaris, teksKoin } from './model-baris';
import { pakaiSeretUrutHp } from './seret';

/** A row with all that the list shows of it. */
export interface GiftHp {
  baris: BarisEvent;
  nama: string;
  /**
   * Shown as a label only above 0.
   */
  koin: number;
  aksi: InfoAksiBaris;
  efek: string;
}

/**
 * Only an explicit false counts as off. A row without `on` is active, and the card's switch
 * follows the same rule.
 */
const kelasMati = ({ on }: BarisEvent) => (on === false ? 'mati' : '');

interface PropsKartuGiftHp {
  gift: GiftHp;
  tim: string;
  utama: boolean;
  logo: string;
  onGanti: () => void;
  onNyala: (on: boolean) => void;
}

export function KartuGiftHp({ gift, tim, utama, logo, onGanti, onNyala }: PropsKartuGiftHp) {
  const { baris, nama, koin, aksi, efek } = gift;
  return (
    <li className={`hp-gt-kartu ${kelasMati(baris)}`}>
      <button type="button" className="hp-gt-ganti" aria-label={`Ganti gift ${nama}`} onClick={onGanti}>
        <IkonGiftHp p={baris.pemicu ?? {}} size={40} />
        <i>
          <Ikon name="ubah" size={11} />
        </i>
      </button>
      <div className="hp-gt-teks">
        <b>{nama}</b>
        <span className="hp-gt-pil">
          {aksi.tingkat > 0 && <PilHp>{TEKS_HP.aturTingkat(aksi.tingkat)}</PilHp>}
          {koin > 0 && <PilHp nada="emas">{teksKoin(koin)}</PilHp>}
          {utama && <PilHp nada="aksen">{TEKS_HP.aturUtama}</PilHp>}
        </span>
      </div>
      <SakelarHp label={`${nama} aktif`} on={baris.on !== false} onChange={onNyala} />
      <div className="hp-gt-aksi">
        <GambarAksiHp src={aksi.gambar} logo={logo} />
        <div className="hp-gt-teks">
          <b>{TEKS_HP.aturAksiNama(aksi.nama)}</b>
          {efek && <small>{TEKS_HP.aturAksiEfek(efek, tim)}</small>}
        </div>
      </div>
    </li>
  );
}

/**
 * The number is both the step given to onLangkah and the offset to the neighbour. On the first
 * row, daftar[0 - 1] is undefined, which disables its up button.
 */
const PANAH = [
  [-1, 'Naikkan'],
  [1, 'Turunkan'],
] as const;

interface PropsDaftarUrutHp {
  daftar: readonly GiftHp[];
  tim: string;
  onPindah: (id: string, ke: number) => void;
  onLangkah: (id: string, arah: number) => void;
}

/** The drag's state lives here, so that a move redraws these rows and works nothing out anew. */
export function DaftarUrutHp({ daftar, tim, onPindah, onLangkah }: PropsDaftarUrutHp) {
  const { geser, mulai, gerak, lepas } = pakaiSeretUrutHp(onPindah);
  const wadah = useRef<HTMLOListElement>(null);
  // This is -1 while no row is dragged, or if the dragged row has left the list. Then no row
  // matches, and geserSaatSeret returns 0 for all of them.
  const dari = daftar.findIndex(({ baris }) => baris.id === geser.id);

  function letak(i: number): CSSProperties | undefined {
    // The dragged row follows the pointer in pixels; the others jump by whole places.
    if (i === dari) return { translate: `0 ${geser.dy}px` };
    // With `dari` 1 and `ke` 3, rows 2 and 3 get -1 and slide up, while row 0 stays. One place is
    // the sliding row's own height plus the gap between rows.
    const arah = geserSaatSeret(i, dari, geser.ke);
    return arah ? { translate: `0 calc(${arah} * (100% + var(--sela)))` } : undefined;
  }

  return (
    <ol
      ref={wadah}
      className={`hp-gt-daftar ${dari < 0 ? '' : 'menyeret'}`}
      aria-label={tim}
      onPointerMove={gerak}
      onPointerUp={lepas}
      onPointerCancel={lepas}
    >
      {daftar.map(({ baris, nama, koin, aksi }, i) => (
        <li
          key={baris.id}
          data-urut={baris.id}
          className={`hp-gt-urut ${kelasMati(baris)} ${i === dari ? 'diseret' : ''}`}
          style={letak(i)}
        >
          <button
            type="button"
            className="hp-gt-pegangan"
            aria-label={TEKS_HP.urutSeretLabel(nama)}
            // The keyboard has the arrows.
            tabIndex={-1}
            onPointerDown={(e) => mulai(e, baris.id, i, wadah.current)}
          >
            <Ikon name="menu" size={20} />
          </button>
          <IkonGiftHp p={baris.pemicu ?? {}} size={32} />
          <div className="hp-gt-teks">
            <b>{nama}</b>
            <small>{teksInfoBaris(baris, aksi, koin)}</small>
          </div>
          {PANAH.map(([arah, label]) => (
            <button
              key={arah}
              type="button"
              className={`btn ikon kecil hp-gt-panah ${arah < 0 ? 'naik' : ''}`}
              aria-label={`${label} ${nama}`}
              disabled={!daftar[i + arah]}
              onClick={() => onLangkah(baris.id, arah)}
            >
              <Ikon name="kanan" size={18} />
            </button>
          ))}
        </li>
      ))}
    </ol>
  );
}
