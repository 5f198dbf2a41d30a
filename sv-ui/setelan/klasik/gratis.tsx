/*
 * Sets up the ways to take part without a gift: likes, join words, follows and shares, and below
 * them the change of team. KartuGratis asks isi for what the game adds to a trigger, builds the
 * explanation from it and the current values, and puts the controls into a Blok. Blok adds the
 * icon, the panel button and the switch. Values are read from d.join and d.aturan and changes are
 * written to the settings under the game's id, with no draft kept here.
 */
import type { ReactNode } from 'react';
import { DAFTAR_TIM } from '../../../sv-game/shared/tim';
import { formatAngka } from '../../inti/dasar/angka';
import { BarisSetelan, InputAngka, Sakelar } from '../../kit';
import { angkaJoin, ikatAturan, isianKata } from '../aturan/ikat';
import { InputKata } from '../aturan/input-kata';
import { IKON_PEMICU_GRATIS, UbinIkon } from '../baris';
import { BagianLanjut } from '../kartu';
import { caraMasukTim } from '../siap/item';
import { ubahAturan } from '../toko';
import { type PropsKlasik, tulisJoin } from './game';
import { TombolTampilPanel } from './tampil';

/**
 * The keys double as field names in join, where Blok looks up the trigger's state. The join words
 * are not among them, as they only choose a team and do not push.
 */
export const LABEL_GRATIS = { like: 'Like', follow: 'Follow', share: 'Share' } as const;
export type PemicuGratis = keyof typeof LABEL_GRATIS;

/**
 * Used for the row's title and for the field's label, so that the two stay the same.
 */
const JUDUL_PINDAH = 'Jeda pindah tim lewat komentar';

/** What a game adds to the block of a trigger that pushes. */
export interface IsiPemicu {
  /** What it is worth, as the block's explanation says it. */
  nilai: string;
  /**
   * Placed by KartuGratis among the trigger's own controls: after the number of likes, but before
   * the switch of follow and the delay of share.
   */
  kendali?: ReactNode;
  /** Before the eye button. */
  tombol?: ReactNode;
  /**
   * Stands at the end of the block, after its buttons.
   */
  bawah?: ReactNode;
}

/**
 * Of a game's additions Blok itself uses only these two. The value is already worked into ket and
 * the controls into children by the time they get here.
 */
interface PropsBlok extends PropsKlasik, Pick<IsiPemicu, 'tombol' | 'bawah'> {
  pemicu: PemicuGratis | 'komentar';
  ket: string;
  children: ReactNode;
}

/**
 * The frame that the four triggers share. It reads and writes the on state itself, so the caller
 * supplies only the words and the controls.
 */
function Blok({ game: { id }, d: { join }, pemicu, ket, tombol, bawah, children }: PropsBlok) {
  const judul = pemicu === 'komentar' ? 'Komentar gabung' : LABEL_GRATIS[pemicu];
  // A trigger is stored either as a plain boolean or as an object with on among its fields. Both
  // shapes are read here, and nyalakan writes back the one it found.
  const isi = join[pemicu];
  const on = typeof isi === 'boolean' ? isi : isi.on;
  // The other fields have to be spread in: tulisJoin assigns at the top level of join, so an
  // object with on alone would replace the stored one and lose the rest.
  const nyalakan = (baru: boolean) =>
    tulisJoin(id, { [pemicu]: typeof isi === 'boolean' ? baru : { ...isi, on: baru } });
  return (
    <li className={on ? 'kl-gratis' : 'kl-gratis mati'}>
      <div className="br-sisi">
        <UbinIkon ikon={IKON_PEMICU_GRATIS[pemicu]} />
        <div>
          <b>{judul}</b>
          <small>{ket}</small>
        </div>
      </div>
      <div className="jajar">{children}</div>
      <div className="br-tombol">
        {tombol}
        <TombolTampilPanel id={id} join={join} jenis={pemicu} nama={judul} />
        <Sakelar on={on} label={`${judul} menyala`} onChange={nyalakan} />
      </div>
      {bawah}
    </li>
  );
}

export interface PropsKartuGratis extends PropsKlasik {
  /**
   * Called for the three pushing triggers on each render, so it should only build its result and
   * change nothing.
   */
  isi: (pemicu: PemicuGratis) => IsiPemicu;
  /** Of the field that counts the likes. */
  labelLike: string;
  /** Under the blocks. */
  catatan?: ReactNode;
  /** Follows the sentence on viewers without a team. */
  tambahanOtomatis?: string;
}

/** Likes, join words, follows and shares, then how a viewer changes his team. */
export function KartuGratis({ game, d, isi, labelLike, catatan, tambahanOtomatis }: PropsKartuGratis) {
  const { id, awalan, tim } = game;
  // Two parts of the document with writers of their own: the like count, the join words and the
  // delay for changing teams belong to join, followSekali and shareJeda to aturan. Only shareJeda
  // takes its range from game.RENTANG.
  const { join, aturan } = d;
  // Fetched before the markup because the parts go to different places: nilai into the
  // explanation, kendali among the children, and the rest through the spread.
  const [like, follow, share] = [isi('like'), isi('follow'), isi('share')];
  // The spreads come first in their blocks, so the props written after them win over a field of
  // the same name.
  return (
    <>
      <ul className="kartu kl-daftar-gratis">
        <Blok
          {...like}
          game={game}
          d={d}
          pemicu="like"
          ket={`Tiap ${formatAngka(join.likeTiap)} like dari satu penonton = ${like.nilai} untuk timnya`}
        >
          tiap
          <InputAngka
            id={`${awalan}LikeTiap`}
            label={labelLike}
            style={{ width: 90 }}
            {...angkaJoin(join, id, 'likeTiap')}
          />
          <span>like</span>
          {like.kendali}
        </Blok>
        <Blok game={game} d={d} pemicu="komentar" ket="Ketik kata ini = masuk tim itu (tanpa mendorong)">
          {DAFTAR_TIM.map((sisi) => (
            <span key={sisi} className={`kl-kata kl-tim br-${sisi}`}>
              <span aria-hidden="true">{tim[sisi].panah}</span>
              <InputKata label={`Kata gabung ${tim[sisi].judul}`} {...isianKata(join, id, sisi)} />
            </span>
          ))}
        </Blok>
        <Blok
          {...follow}
          game={game}
          d={d}
          pemicu="follow"
          ket={`${aturan.followSekali ? 'Sekali per penonton' : 'Tiap follow'} · ${follow.nilai} untuk tim penonton`}
        >
          {follow.kendali}
          <span className="jajar">
            <Sakelar
              label="Follow sekali per penonton"
              on={aturan.followSekali}
              onChange={(followSekali) => ubahAturan({ followSekali }, id)}
            />
            sekali per penonton
          </span>
        </Blok>
        <Blok
          {...share}
          game={game}
          d={d}
          pemicu="share"
          ket={`Jeda ${aturan.shareJeda} dtk per penonton · ${share.nilai} untuk tim penonton`}
        >
          {share.kendali}
          <InputAngka
            id={`${awalan}ShareJeda`}
            label="Jeda share per penonton"
            belakang="dtk jeda"
            style={{ width: 140 }}
            {...ikatAturan(aturan, id, game.RENTANG).angka('shareJeda')}
          />
        </Blok>
      </ul>
      {catatan}
      <BagianLanjut judul="Pindah tim & penonton tanpa tim">
        <BarisSetelan
          title={JUDUL_PINDAH}
          note="Gift dari kolom tim lain selalu langsung memindahkan. Pindah lewat komentar baru bisa setelah sekian detik sejak gabung. 0 = bebas pindah."
        >
          <div className="jajar">
            <InputAngka
              id={`${awalan}Pindah`}
              label={JUDUL_PINDAH}
              belakang="detik"
              style={{ width: 150 }}
              {...angkaJoin(join, id, 'pindahJeda')}
            />
          </div>
        </BarisSetelan>
        <small className="sk-sub">
          Penonton tanpa tim yang mengirim {caraMasukTim(join)} otomatis masuk tim yang pemainnya lebih sedikit (seri:{' '}
          {tim.mundur.judul}). {tambahanOtomatis}
        </small>
      </BagianLanjut>
    </>
  );
}
