/*
 * Draws a gift board as a table of tiers, each row with a price input and one gift cell per side.
 * The board comes in as a prop and leaves as a function through onUbah; the component itself keeps
 * just the cell the picker is open for and the prices that were refused. A click on a cell sets
 * that target, the picker returns a gift, and the rules in logika decide what becomes of it.
 */
import { type ReactNode, useState } from 'react';
import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import type { LabelTingkat, PapanGift } from '../../../sv-game/shared/aturan/papan-gift';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { pakaiKeadaan, tampilkanToast } from '../../inti/toko';
import type { Gift } from '../../inti/toko/keadaan';
import { Catatan, InputAngka } from '../../kit';
import { ModalPilihGift } from '../../kit/pilih-gift';
import { pasangGaya } from '../bersama/gaya';
import { teksSimpan } from '../bersama/teks-simpan';
import { ambilEntriGame } from '../toko/dokumen-game';
import {
  type AksiMenurutKoin,
  catatanGiftSel,
  gayaWarnaPapan,
  giftDariPilihan,
  giftDiPapan,
  type LogikaPapan,
  modulTanggaGift,
  pesanTaruh,
  type WarnaPapan,
} from './logika';
import GAYA_PAPAN_GIFT from './papan.css?inline';
import { SelPapanGift } from './sel';

export const pasangGayaPapan = (): void => pasangGaya('pt-gaya', GAYA_PAPAN_GIFT);

/**
 * NoInfer keeps katalog and namaTim from deciding S, so a misspelt side in them is a type error,
 * not a new side. Each indeks counts from 0, while the page shows tiers from 1.
 */
export interface PropsEditorPapanGift<S extends string = Tim> {
  /** Part of the element ids, and the scope of the gift picker. */
  gid?: string;
  papan: PapanGift<S> | undefined;
  /** Per side the action of each tier. */
  katalog: Partial<Record<NoInfer<S>, readonly LabelTingkat[]>>;
  /**
   * A side left out or given an empty name reads "Tim A" when it comes first in sisi and "Tim B"
   * otherwise.
   */
  namaTim?: Partial<Record<NoInfer<S>, string>>;
  efek?: (sisi: S, indeks: number) => string;
  aksiKoin?: AksiMenurutKoin<S>;
  /** Gets the change, not its result: the page applies it to its newest board. */
  onUbah: (ubah: (papan: unknown) => PapanGift<S>) => void;
  onCoba?: (sisi: S, indeks: number) => void;
  diRoblox?: boolean;
  /** Stands under a tier's price. */
  ekstra?: (indeks: number) => ReactNode;
  simpan?: string;
  warna?: WarnaPapan;
  /** A board with other sides or another number of tiers brings both of these. */
  logika?: LogikaPapan<S>;
  sisi?: readonly S[];
  /** In place of the sentence on gifts that are not on the board. */
  catatan?: string;
  subPilih?: string;
}

type Setelan = { join?: Partial<SetelanJoin> };

/** The table of tiers: a price each, and one gift for each side. Of the game's settings it reads one: whether comments join a team. */
export function EditorPapanGift<S extends string = Tim>(props: PropsEditorPapanGift<S>) {
  const {
    gid = 'game',
    katalog,
    namaTim,
    efek,
    aksiKoin,
    onUbah,
    onCoba,
    diRoblox,
    ekstra,
    simpan,
    warna,
    catatan,
    subPilih,
  } = props;
  // The casts pass through string because the defaults are typed for the two teams. Nothing checks
  // at run time that they fit S.
  const logika = props.logika ?? (modulTanggaGift as LogikaPapan<string> as LogikaPapan<S>);
  const sisi = props.sisi ?? (DAFTAR_TIM as readonly string[] as readonly S[]);
  // null while the picker is closed. ganti is settled at the click, true for a cell that holds a
  // gift, and later chooses gantiGift over taruhGift.
  const [sasaran, aturSasaran] = useState<{ sisi: S; indeks: number; ganti: boolean } | null>(null);
  // Refusals by tier index. An accepted price overwrites its entry with an empty text, which takes
  // the message off that row.
  const [tolak, aturTolak] = useState<Readonly<Record<number, string>>>({});
  // Prices and pictures come from the gift list, which may arrive later.
  pakaiKeadaan(({ gifts }) => gifts);
  // Only a stored false counts as off. Settings that are still loading or lack the field count as
  // on, so the warning at the foot does not say too early that comments are off.
  const gabungKomentar = pakaiKeadaan(
    (keadaan) => ambilEntriGame<Setelan>(gid, keadaan).data?.join?.komentar !== false,
  );
  pasangGayaPapan();

  const papan = logika.cleanPapan(props.papan);
  const duaSisi = sisi.length > 1;
  const nama = (satu: S) => namaTim?.[satu] || (satu === sisi[0] ? 'Tim A' : 'Tim B');
  const tanpaGift = sisi.filter((satu) => !logika.giftUtama(papan, satu).gift);

  // Checks against the prices on screen. A refused price marks its input and goes no further.
  function ubahKoin(indeks: number, nilai: number) {
    const pesan = logika.cekKoin(papan.koin, indeks, nilai);
    aturTolak((lama) => ({ ...lama, [indeks]: pesan }));
    // The gifts come from the newest board, the prices from the list that was just checked. with
    // returns a copy: [1, 5, 10].with(1, 7) gives [1, 7, 10] and leaves papan.koin as it was.
    if (!pesan) onUbah((kini) => ({ ...logika.cleanPapan(kini), koin: papan.koin.with(indeks, nilai) }));
  }

  function taruhGiftPapan(pilihan: Gift) {
    if (!sasaran) return;
    const gift = giftDariPilihan(pilihan);
    // A function of the board because it runs twice: on the board on screen for the message, and
    // on the newest one for the change.
    const taruh = (di: unknown) =>
      logika[sasaran.ganti ? 'gantiGift' : 'taruhGift'](di, sasaran.sisi, sasaran.indeks, gift);
    const pesan = pesanTaruh(taruh(papan), gift.gift);
    onUbah((kini) => taruh(kini).papan);
    if (pesan) tampilkanToast(pesan);
  }

  // kolom is the side's place in sisi and just gives the colour, maju for 0 and mundur for a later
  // one. What the cell shows and changes hangs on satu.
  function sel(satu: S, kolom: number, indeks: number, aksi: LabelTingkat) {
    const gift = papan.gift[satu]?.[indeks]?.[0];
    return (
      <SelPapanGift
        key={satu}
        warna={kolom ? 'mundur' : 'maju'}
        namaSisi={nama(satu)}
        tingkat={indeks + 1}
        aksi={aksi}
        efek={efek?.(satu, indeks) ?? ''}
        gift={gift}
        catatan={gift ? catatanGiftSel(gift, indeks, papan, logika, aksiKoin && ((koin) => aksiKoin(satu, koin))) : ''}
        onPilih={() => aturSasaran({ sisi: satu, indeks, ganti: Boolean(gift) })}
        onHapus={() => onUbah((kini) => logika.hapusGift(kini, satu, indeks))}
        onCoba={onCoba && (() => onCoba(satu, indeks))}
        diRoblox={diRoblox}
      />
    );
  }

  // Column 0 takes its action from kiri, a later one from kanan. The picker is mounted just while
  // a target is set, and gets the gifts of all sides, not only those of the chosen one.
  return (
    <section
      id={`pt-${gid}`}
      className={duaSisi ? 'pt-papan' : 'pt-papan satu'}
      aria-label="Tangga gift"
      style={gayaWarnaPapan(warna)}
    >
      <div className="pt-kepala" aria-hidden="true">
        <span>Tingkat</span>
        {sisi.map((satu, kolom) => (
          <b key={satu} className={kolom ? 'mundur' : 'maju'}>
            {nama(satu)}
          </b>
        ))}
      </div>
      {logika.barisPapan(papan, katalog).map(({ no, koin, kiri, kanan }, indeks) => (
        // biome-ignore lint/a11y/useSemanticElements: a fieldset cannot be this grid's row.
        <div key={no} className="pt-baris" role="group" aria-label={`Tingkat ${no}`}>
          <div className="pt-koin">
            <b>Tingkat {no}</b>
            <InputAngka
              id={`ptKoin_${gid}_${no}`}
              value={koin}
              min={1}
              max={logika.KOIN_MAKS}
              belakang="koin"
              label={`Koin tingkat ${no}`}
              invalid={Boolean(tolak[indeks])}
              onCommit={(nilai) => ubahKoin(indeks, nilai)}
            />
            {ekstra?.(indeks)}
          </div>
          {sisi.map((satu, kolom) => sel(satu, kolom, indeks, kolom ? kanan : kiri))}
          {tolak[indeks] && (
            <p className="pt-tolak" role="alert">
              {tolak[indeks]}
            </p>
          )}
        </div>
      ))}
      <small className="pt-kaki">
        Satu aksi satu gift: kotak yang sudah berisi gift hanya bisa diganti atau dihapus.{' '}
        {catatan ||
          `Gift yang tidak ada di papan tetap jalan sesuai koinnya, di tingkat tertinggi yang koinnya cukup${duaSisi ? ' untuk tim pengirimnya' : ''}.`}
        {simpan && ` · ${teksSimpan(simpan)}`}
      </small>
      {tanpaGift.length > 0 && (
        <Catatan tone="warn">
          {tanpaGift.map(nama).join(' & ')} belum punya gift di papan.{' '}
          {!duaSisi && 'Semua gift tetap jalan sesuai koinnya.'}
          {duaSisi && gabungKomentar && 'Penonton tetap bisa gabung lewat komentar dan gift lain tetap jalan.'}
          {duaSisi && !gabungKomentar && 'Gabung lewat komentar juga mati. Gift lain tetap jalan.'}
        </Catatan>
      )}
      {sasaran && (
        <ModalPilihGift
          title={`${sasaran.ganti ? 'Ganti' : 'Pilih'} gift · ${nama(sasaran.sisi)} tingkat ${sasaran.indeks + 1}`}
          sub={
            subPilih ||
            (duaSisi
              ? 'Pengirim gift ini masuk tim itu dan aksi tingkat ini jalan'
              : 'Pengirim gift ini menjalankan aksi tingkat ini')
          }
          scope={gid}
          terpasang={sisi.flatMap((satu) => giftDiPapan(papan, satu, nama(satu)))}
          onPick={taruhGiftPapan}
          onClose={() => aturSasaran(null)}
        />
      )}
    </section>
  );
}
