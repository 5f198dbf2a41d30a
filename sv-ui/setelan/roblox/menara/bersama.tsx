/*
 * Puts the menara settings within reach of its pages: a hook loads them together with the style
 * sheet, a binder ties controls to one free trigger, and a table shows what coin amounts do. The
 * loaded document and its save function travel as PropsMenara; the binder writes changes back
 * through that save function, while the table just reads the rules and the board. Steps, seconds
 * and badges in the table come from barisGiftLainMenara in teks.
 */
import { useState } from 'react';
import {
  AKSI_M,
  fmtJam,
  type IdAksiMenara,
  type JenisGratisM,
  RENTANG_GRATIS_M,
  type SetelanMenara,
  SISI_M,
} from '../../../../sv-game/shared/menara';
import { GAME_ROBLOX } from '../../../../sv-game/shared/roblox';
import { formatAngka } from '../../../inti/dasar/angka';
import { pasangGaya } from '../../bersama/gaya';
import { pakaiSetelanRoblox } from '../dokumen';
import { ikat, type PropsDokumen } from '../ikat';
import GAYA_MENARA from './menara.css?inline';
import { barisGiftLainMenara, jalurGambarAksi, judulSisi } from './teks';

/**
 * Code that takes these props reads data without a null check, so a page passes them on once the
 * settings are loaded.
 */
export type PropsMenara = PropsDokumen<SetelanMenara>;

export function pakaiSetelanMenara() {
  pasangGaya('mn-gaya', GAYA_MENARA);
  return pakaiSetelanRoblox(GAME_ROBLOX.menara);
}

/** Ties controls to one free trigger's record. */
export const ikatPemicu = <J extends JenisGratisM>({ data, simpan }: PropsMenara, jenis: J) =>
  ikat(
    data.gratis[jenis],
    (isi) => simpan(({ gratis, ...dok }) => ({ ...dok, gratis: { ...gratis, [jenis]: { ...gratis[jenis], ...isi } } })),
    RENTANG_GRATIS_M,
  );

export function GambarAksiMenara({ km, kecil }: { km: IdAksiMenara; kecil?: boolean }) {
  // Keeps the id that failed instead of a yes or no: when km changes on a mounted picture, the new
  // image gets its own try.
  const [gagal, aturGagal] = useState<IdAksiMenara | null>(null);
  const { sisi, ikon } = AKSI_M[km];
  return (
    <span className={`mn-gambar mn-${sisi} ${kecil ? 'kecil' : ''}`} aria-hidden="true">
      {gagal === km ? (
        ikon || '★'
      ) : (
        <img src={jalurGambarAksi(km)} alt="" loading="lazy" decoding="async" onError={() => aturGagal(km)} />
      )}
    </span>
  );
}

/**
 * Turning cinematics off hides the camera badge even for a tier that has one; the MENGUASAI badge
 * does not depend on that setting.
 */
export const LencanaMenara = ({
  sinema,
  kuasai,
  sinematik,
}: {
  sinema: boolean;
  kuasai: boolean;
  sinematik: string;
}) => (
  <>
    {sinema && sinematik !== 'mati' && <span className="mn-lencana sinema">MOMEN KAMERA</span>}{' '}
    {kuasai && <span className="mn-lencana kuasai">MENGUASAI</span>}
  </>
);

interface PropsTabelKoin {
  data: SetelanMenara;
  /**
   * Each price is also its row's React key, so the list must hold no duplicates.
   */
  koin: readonly number[];
  /** The tiers with their pictures, or gifts by their price. */
  jenis: 'tingkat' | 'gift';
}

/** What each amount of coins does for either team. */
export function TabelKoinMenara({ data: { aturan, papan }, koin, jenis }: PropsTabelKoin) {
  const gift = jenis === 'gift';
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: the keys must be able to scroll it.
    <section className="mn-tabel" tabIndex={0} aria-label={gift ? 'Tabel gift lain' : 'Tabel tingkat'}>
      <table>
        <thead>
          <tr>
            <th>{gift ? 'Gift' : 'Koin'}</th>
            {SISI_M.map((sisi) => (
              <th key={sisi} className={`mn-${sisi} mn-teks`}>
                {judulSisi(sisi)}
              </th>
            ))}
            <th>Tangga</th>
            <th>Lama</th>
            <th>
              <span className="sr-only">Lencana</span>
            </th>
          </tr>
        </thead>
        <tbody>
          {koin.map((harga) => {
            // One calculation serves both teams: at the default rules 150 coins give either side
            // 3,000 steps, only the action differs.
            const baris = barisGiftLainMenara(harga, aturan, papan);
            return (
              <tr key={harga}>
                <th scope="row">{formatAngka(harga) + (gift ? ' koin' : '')}</th>
                {SISI_M.map((sisi) => (
                  <td key={sisi}>
                    {!gift && <GambarAksiMenara kecil km={baris[sisi]} />}
                    {AKSI_M[baris[sisi]].label}
                  </td>
                ))}
                <td>{formatAngka(baris.tangga)}</td>
                <td>{fmtJam(baris.detik)}</td>
                <td>
                  <LencanaMenara sinema={baris.sinema} kuasai={baris.kuasai} sinematik={aturan.sinematik} />
                </td>
              </tr>
            );
          })}
        </tbody>
      </table>
    </section>
  );
}
