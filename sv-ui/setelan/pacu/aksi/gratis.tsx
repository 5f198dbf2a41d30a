/*
 * Lists the free triggers under a team's column: like, comment, follow and share. The trigger
 * settings live in the game's single `join` object, so a switch flipped under one team changes
 * under the other too; what differs per team is the action shown and the joining word.
 * `BagianGratisTim` lays out the four rows, `BarisTangga` works out the action of a follow or
 * share, and `BarisGratis` draws each row. Edits are written at once through `tulisJoin`.
 */
import type { ReactNode } from 'react';
import type { SetelanJoin } from '../../../../sv-game/shared/aturan/event';
import type { Tim } from '../../../../sv-game/shared/tim';
import { Ikon } from '../../../icons';
import { formatAngka } from '../../../inti/dasar/angka';
import { gambarAksiGame } from '../../../inti/model-game/definisi';
import { InputAngka, Sakelar } from '../../../kit';
import { angkaJoin, isianKata } from '../../aturan/ikat';
import { InputKata } from '../../aturan/input-kata';
import { IKON_PEMICU_GRATIS, TombolCoba, UbinAksi, UbinIkon } from '../../baris';
import { ubahJoin } from '../../toko';
import { cobaAksiGame } from '../../toko/coba';
import { efekAksiKoin, labelAksi, type PropsDuaTim } from './efek';

interface PropsGratis extends PropsDuaTim {
  tim: Tim;
}

interface PropsBarisGratis extends PropsDuaTim {
  pemicu: keyof typeof IKON_PEMICU_GRATIS;
  judul: string;
  ket: string;
  /**
   * Left out for a trigger that pushes nothing, such as the joining comment; the row then has
   * neither an action picture nor a test button.
   */
  kind?: string;
  children: ReactNode;
}

/**
 * The merge is shallow: a nested value such as `follow` or `tampil` is replaced whole, so callers
 * must spread the old one into it or lose its other fields.
 */
const tulisJoin = (isi: Partial<SetelanJoin>, id: string) => ubahJoin((join) => Object.assign(join, isi), id);

function BarisGratis({ def, dokumen: { join }, pemicu, judul, ket, kind, children }: PropsBarisGratis) {
  const nilai = join[pemicu];
  // Some triggers are stored as a plain boolean, others as an object with `on` beside further
  // fields. `nyalakan` writes back the same shape, so switching a follow off keeps its `tingkat`.
  const on = typeof nilai === 'boolean' ? nilai : nilai.on;
  const tampil = join.tampil[pemicu];
  const nyalakan = (baru: boolean) =>
    tulisJoin({ [pemicu]: typeof nilai === 'boolean' ? baru : { ...nilai, on: baru } }, def.id);
  // The Overlay button writes `tampil` alone and leaves the trigger's own switch as it is. The
  // test run passes the trigger's name just for games that define `gratisTetap`; for the others it
  // passes an empty one.
  return (
    <li className={on ? 'dt-gratis' : 'dt-gratis mati'}>
      <div className="br-sisi">
        <UbinIkon ikon={IKON_PEMICU_GRATIS[pemicu]} size={38} />
        <div>
          <b>{judul}</b>
          <small>{ket}</small>
        </div>
        {kind && (
          <>
            <span className="br-panah ujung" aria-hidden="true">
              →
            </span>
            <UbinAksi src={gambarAksiGame(def, kind)} />
          </>
        )}
      </div>
      <div className="dt-kendali">{children}</div>
      <div className="br-tombol">
        {def.panduanGift !== false && (
          <button
            type="button"
            className="btn kecil hanya-pc"
            aria-pressed={tampil}
            aria-label={`${judul}: tampil di overlay`}
            title={
              tampil
                ? 'Tampil di panel gift. Klik untuk menyembunyikan (pemicunya tetap jalan).'
                : 'Tidak tampil di panel gift. Klik untuk menampilkan.'
            }
            onClick={() => tulisJoin({ tampil: { ...join.tampil, [pemicu]: !tampil } }, def.id)}
          >
            <Ikon name={tampil ? 'eye' : 'eyeoff'} size={14} /> Overlay
          </button>
        )}
        {kind && <TombolCoba onClick={() => void cobaAksiGame(def.id, kind, 1, def.gratisTetap ? pemicu : '')} />}
        <Sakelar on={on} label={`${judul} menyala`} onChange={nyalakan} />
      </div>
    </li>
  );
}

/** Follow or share: a step of the ladder, unless the game fixes the action. */
function BarisTangga({ tim, pemicu, ...game }: PropsGratis & { pemicu: 'follow' | 'share' }) {
  const { def, dokumen } = game;
  const { join, aturan } = dokumen;
  const judul = pemicu === 'follow' ? 'Follow' : 'Share';
  const tetap = def.gratisTetap?.[pemicu];
  // A fixed action has no step to choose, so the row shows its name in place of the select. The
  // price 0 makes `efekAksiKoin` take the effect that doesn't depend on coins.
  if (tetap) {
    const kind = tetap.kind[tim];
    const ket = typeof tetap.ket === 'string' ? tetap.ket : tetap.ket(dokumen);
    return (
      <BarisGratis {...game} pemicu={pemicu} judul={judul} ket={ket} kind={kind}>
        <b>{labelAksi(def, kind)}</b> {efekAksiKoin(game, kind, 0)}
      </BarisGratis>
    );
  }
  // A zero-based index into both `join.tangga` (prices) and the team's `tanggaAksi` (actions), so
  // the two lists must run in parallel. A stored 2 reads as "Tingkat 3" in the select.
  const { tingkat } = join[pemicu];
  const kind = join.tanggaAksi[tim][tingkat];
  const kapanFollow = aturan.followSekali ? 'Sekali per penonton' : 'Tiap follow';
  const kapan = pemicu === 'follow' ? kapanFollow : `Jeda ${formatAngka(aturan.shareJeda)} dtk`;
  // Choosing a step moves it for both teams, though each column names its own team's action. The
  // select yields text, hence the conversion to a number before it is stored. Prices serve as
  // option keys, so they must differ within a ladder.
  return (
    <BarisGratis
      {...game}
      pemicu={pemicu}
      judul={`${judul} → ${labelAksi(def, kind)}`}
      ket={`${kapan} · ${efekAksiKoin(game, kind, join.tangga[tingkat])}`}
      kind={kind}
    >
      <select
        className="input"
        aria-label={`Aksi ${pemicu}`}
        value={tingkat}
        onChange={({ target }) => tulisJoin({ [pemicu]: { ...join[pemicu], tingkat: Number(target.value) } }, def.id)}
      >
        {join.tangga.map((koin, i) => (
          <option key={koin} value={i}>
            Tingkat {i + 1} · {labelAksi(def, join.tanggaAksi[tim][i])}
          </option>
        ))}
      </select>
    </BarisGratis>
  );
}

export function BagianGratisTim({ tim, ...game }: PropsGratis) {
  const { def, dokumen } = game;
  const { join, aturan } = dokumen;
  const { judul } = def.TIM[tim];
  // This section is rendered once per team on the same page, so the like field's id carries the
  // team to stay unique.
  return (
    <>
      <small className="sk-sub dt-kepala">
        <b>GRATIS · SAMA DI KEDUA TIM</b> mendorong untuk tim si penonton
        {def.panduanGift !== false && (
          <span className="hanya-pc">
            {' '}
            · tombol Overlay = tampil di panel gift, yang dibuka & ditutup dengan tombol G di jendela game
          </span>
        )}
      </small>
      <ul className="br-daftar">
        <BarisGratis
          {...game}
          pemicu="like"
          judul="Like pemain"
          ket={`Tiap ${formatAngka(join.likeTiap)} like = ${def.ketLike(tim, def.skalaArena(aturan), aturan)}`}
          kind={def.like[tim]}
        >
          tiap
          <span title="Berapa like dari satu pemain untuk satu dorongan">
            <InputAngka
              id={`tnLikeTiap${tim}`}
              label="Like per dorongan"
              {...angkaJoin(join, def.id, 'likeTiap')}
              style={{ width: 84 }}
            />
          </span>
        </BarisGratis>
        <BarisGratis
          {...game}
          pemicu="komentar"
          judul="Komentar gabung"
          ket={`Ketik kata ini = gabung ${judul} (tanpa mendorong)`}
        >
          <InputKata label={`Kata gabung ${judul.toLowerCase()}`} {...isianKata(join, def.id, tim)} />
        </BarisGratis>
        <BarisTangga {...game} tim={tim} pemicu="follow" />
        <BarisTangga {...game} tim={tim} pemicu="share" />
      </ul>
    </>
  );
}
