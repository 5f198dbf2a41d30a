import './kartu-tim.css';
import type { CSSProperties, ReactNode } from 'react';
import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { Ikon } from '../../icons';
import { formatAngka } from '../../inti/dasar/angka';
import { InputAngka, InputAngkaPolos } from '../../kit';
import { type PemicuGratis, pemicuGratisNyala, teksPemicuMati } from '../hp/model-gratis';
import { BagianLanjut, IkonBesar } from '../kartu';
import { GambarKekuatanKoin, GambarPindahTim, GambarPodiumTim, GambarSisaTerbawa } from './gambar-tim';
import { type AngkaTerikat, angkaJoin, type BatasIsian } from './ikat';

export interface RupaTim {
  /** As it stands on the podium's chip. */
  nama: string;
  warna: string;
  /** Of the figure in the picture, and of a chip's text on a dark ground. */
  tokoh: string;
  teks: string;
}

export interface PropsIsianTim extends Pick<AngkaTerikat, 'value' | 'onCommit'>, Partial<BatasIsian> {
  id?: string;
  label: string;
  satuan: string;
  lebar: number;
}

export function IsianTim({ satuan, lebar, step, ...isian }: PropsIsianTim) {
  if (!step) return <InputAngka {...isian} belakang={satuan} style={{ width: lebar }} />;
  // The field with a unit inside keeps digits only: it would read "0,5" as 5.
  return (
    <>
      <InputAngkaPolos {...isian} step={step} int={false} style={{ width: 96 }} />
      <span>{satuan}</span>
    </>
  );
}

export const ChipTim = ({ tim, children }: { tim: RupaTim; children: ReactNode }) => (
  <span className="kt-chip" style={{ '--kt': tim.warna, '--kt-t': tim.teks } as CSSProperties}>
    {children}
  </span>
);

export const KartuTim = (props: { gambar: ReactNode; judul: string; teks: string; children?: ReactNode }) => (
  <div className="kt-kartu">
    {props.gambar}
    <b>{props.judul}</b>
    {props.children ? <div className="jajar">{props.children}</div> : null}
    <small className="sk-sub">{props.teks}</small>
  </div>
);

export interface PropsKisiKartuTim {
  id: string;
  dokumen: { join: SetelanJoin; aturan: { followDorong: number; shareDorong: number } };
  /** Ties a field to its rule. */
  angka: (kunci: 'likeMaksDtk' | 'followDorong' | 'shareDorong') => AngkaTerikat;
  tim: Readonly<Record<Tim, RupaTim>>;
  /** What the game calls a side. */
  sebutan: 'tim' | 'kubu';
  /** Begins the element ids of the fields. */
  awalanId?: string;
  /** The line under each card. Those that may be left out read the same in most games. */
  teks: { like: string; follow: string; share: string; koin: string; pindah?: string; sisa?: string };
  judulSisa?: string;
  /** The field of the card "Kekuatan per koin". */
  koin: Omit<PropsIsianTim, 'lebar'>;
  /** A further field on the like card. */
  isianLike?: ReactNode;
  /** In place of the usual drawings. */
  gambar?: Partial<Record<'pindah' | 'koin' | 'podium' | 'sisa', ReactNode>>;
}

/** The seven cards on teams, free pushes, the strength of a coin and the podium. */
export function KisiKartuTim(props: PropsKisiKartuTim) {
  const { id, dokumen, angka, tim, sebutan, awalanId, teks, judulSisa = 'Sisa dorongan terbawa', gambar = {} } = props;
  const { join } = dokumen;
  const mati = (pemicu: PemicuGratis) => teksPemicuMati(pemicu, pemicuGratisNyala(join, pemicu));
  const idIsian = (nama: string) => awalanId && awalanId + nama;
  const warna = { a: tim.maju.warna, b: tim.mundur.warna, tokohA: tim.maju.tokoh, tokohB: tim.mundur.tokoh };
  const dorongan = (pemicu: 'follow' | 'share') => (
    <IsianTim
      {...angka(`${pemicu}Dorong`)}
      id={idIsian(pemicu)}
      label={`Dorongan tiap ${pemicu}`}
      satuan="dorongan"
      lebar={140}
    />
  );
  return (
    <div className="kt-kisi">
      <KartuTim
        gambar={gambar.pindah ?? <GambarPindahTim {...warna} />}
        judul="Pindah tim kapan saja"
        teks={
          (teks.pindah ?? `Komentar kata ${sebutan} atau gift kolom ${sebutan} lawan. Tanpa kunci, tanpa jeda.`) +
          mati('komentar')
        }
      >
        <ChipTim tim={tim.maju}>“{join.kataMaju}”</ChipTim>
        <Ikon name="putar" size={14} />
        <ChipTim tim={tim.mundur}>“{join.kataMundur}”</ChipTim>
      </KartuTim>
      <KartuTim gambar={<IkonBesar nama="suka" />} judul="Like" teks={teks.like + mati('like')}>
        <IsianTim
          {...angkaJoin(join, id, 'likeTiap')}
          id={idIsian('likeTiap')}
          label="Like per dorongan"
          satuan="like ="
          lebar={130}
        />
        <span>1 dorongan</span>
        {props.isianLike}
        <IsianTim
          {...angka('likeMaksDtk')}
          id={idIsian('likeMaks')}
          label={`Batas dorongan like per ${sebutan} per detik`}
          satuan="/ dtk"
          lebar={120}
        />
      </KartuTim>
      <KartuTim gambar={<IkonBesar nama="ikuti" />} judul="Follow" teks={teks.follow + mati('follow')}>
        {dorongan('follow')}
      </KartuTim>
      <KartuTim gambar={<IkonBesar nama="bagikan-live" />} judul="Share" teks={teks.share + mati('share')}>
        {dorongan('share')}
      </KartuTim>
      <KartuTim gambar={gambar.koin ?? <GambarKekuatanKoin />} judul="Kekuatan per koin" teks={teks.koin}>
        <IsianTim {...props.koin} lebar={170} />
      </KartuTim>
      <KartuTim
        gambar={gambar.podium ?? <GambarPodiumTim {...warna} />}
        judul="Podium per tim"
        teks={`Koin dihitung di ${sebutan} yang didorong.`}
      >
        {DAFTAR_TIM.map((sisi) => (
          <ChipTim key={sisi} tim={tim[sisi]}>
            3 {tim[sisi].nama}
          </ChipTim>
        ))}
      </KartuTim>
      <KartuTim
        gambar={gambar.sisa ?? <GambarSisaTerbawa />}
        judul={judulSisa}
        teks={teks.sisa ?? 'Dorongan yang belum habis lanjut ke ronde berikutnya, tidak hilang.'}
      />
    </div>
  );
}

export type ButirPenjelasan = readonly [judul: string, teks: string];

export interface PropsPenjelasanTim {
  butir: readonly ButirPenjelasan[];
  judul?: string;
  ringkas?: string;
}

/** The cards' rules written out, in a closed block. */
export const PenjelasanTim = ({ butir, judul = 'Penjelasan lengkap', ringkas }: PropsPenjelasanTim) => (
  <BagianLanjut judul={judul} ringkas={ringkas}>
    <ul className="kt-penjelasan">
      {butir.map(([kepala, teks]) => (
        <li key={kepala}>
          <b>{kepala}.</b> {teks}
        </li>
      ))}
    </ul>
  </BagianLanjut>
);

// ---------------------------------------------------------------- sentences that the games share

export const butirPindahTim = ({ komentar, kataMaju, kataMundur }: SetelanJoin, sebutan: string): ButirPenjelasan => [
  'Pindah tim kapan saja',
  `${komentar ? `Komentar persis “${kataMaju}” atau “${kataMundur}” atau gift` : 'Gift'} kolom ${sebutan} lawan memindahkan penonton kapan saja: tanpa kunci ronde dan tanpa jeda. Like dan gift lain tidak pernah memindahkan.`,
];

/** Follows a sentence on all three. */
export const teksGratisMati = (join: SetelanJoin): string =>
  (['like', 'follow', 'share'] as const)
    .map((pemicu) => teksPemicuMati(pemicu, pemicuGratisNyala(join, pemicu)))
    .join('');

/** `nilai` is what one push is worth, `momen` what free pushes never set off. */
export const butirGratis = (
  { join, aturan }: PropsKisiKartuTim['dokumen'],
  nilai: string,
  momen: string,
): ButirPenjelasan => [
  'Like, follow, share manual',
  `Tiap ${formatAngka(join.likeTiap)} like = 1 dorongan, follow = ${formatAngka(aturan.followDorong)} dorongan, share = ${formatAngka(aturan.shareDorong)} dorongan (1 dorongan = ${nilai}). Tidak pernah memicu ${momen}.${teksGratisMati(join)}`,
];

export const butirPodium = (kiri: string, kanan: string, sebutan: string): ButirPenjelasan => [
  'Podium per tim',
  `Tiap layar hasil: 3 pemberi gift terbanyak ${kiri} di kiri dan 3 ${kanan} di kanan, dengan foto, nama dan koin. Koin dihitung di ${sebutan} yang didorong.`,
];

/** What 10 and 100 coins are worth: at the streamer's own rate, or at rate 0 by the game's `sumber`. */
export const teksContohKoin = (tarif: number, sumber: string, nilai: (koin: number) => string): string =>
  `${tarif > 0 ? 'Lurus' : `0 = ${sumber}`}: 10 koin = ${nilai(10)}, 100 koin = ${nilai(100)}.`;
