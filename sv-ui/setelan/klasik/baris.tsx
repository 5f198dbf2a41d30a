/*
 * Joins the gift rules of the classic games to the shared row components, as a row in the list and
 * as the dialog that edits one rule. Both take their data from `uraiBaris`, which derives team,
 * name, coins and effect from the rule and supplies the trial run and the change of team. Changes
 * go to `operasiBaris` under the game's and the rule's id, and neither component keeps a copy, so
 * a new rule has to come in through `e`. Choosing another gift and opening or closing the dialog
 * are left to the caller.
 */
import type { EventAturan } from '../../../sv-game/shared/aturan/event';
import type { Tim } from '../../../sv-game/shared/tim';
import { timLawan } from '../../../sv-game/shared/tim';
import { Ikon } from '../../icons';
import { formatAngka } from '../../inti/dasar/angka';
import { koinBarisGift } from '../../inti/model-game/baris-event';
import {
  BarisGift,
  BlokGift,
  BlokTim,
  KisiAksiBaris,
  KotakKodeDonasi,
  ModalBaris,
  operasiBaris,
  type PropsBarisGift,
  TombolCoba,
  TombolIkon,
} from '../baris';
import { GambarAksi } from './gambar';
import {
  efekKartuAksi,
  type GameKlasik,
  judulBerpanah,
  kindSetingkat,
  teksBintangTingkat,
  teksJarakKoin,
} from './game';

interface PropsBaris {
  game: GameKlasik;
  e: EventAturan;
  onGantiGift: () => void;
}

/**
 * The rule stores no team of its own: it follows from the kind of its action. A kind that is
 * missing from the game's `AKSI` would throw here.
 */
function uraiBaris(game: GameKlasik, e: EventAturan) {
  const { kind, n } = e.aksi;
  const koin = koinBarisGift(e.pemicu);
  // `ikut` tells whether the effect follows the gift's coins. For a gift of 10 coins the trial
  // below passes 10 if it does and 0 if it does not.
  const efek = game.efekBaris(e, koin);
  return {
    tim: game.AKSI[kind].golongan,
    nama: e.pemicu.gift || 'Gift',
    koin,
    efek,
    // With coins the game would push by them, also where the row is worth its action's fixed distance.
    coba: () => void game.uji.aksi(kind, n, efek.ikut ? koin : 0),
    // Changing the team means changing the action, so the kind that `kindSetingkat` finds for the
    // other team is written. Only `kind` is sent along.
    pindahTim: (tim: Tim) => operasiBaris(game.id).ubahAksi(e.id, { kind: kindSetingkat(game, kind, tim) }),
  };
}

type PropsBarisGiftKlasik = PropsBaris & Pick<PropsBarisGift, 'utama' | 'seret'> & { onEdit: () => void };

export function BarisGiftKlasik({ game, e, utama, seret, onGantiGift, onEdit }: PropsBarisGiftKlasik) {
  const { tim, nama, koin, efek, coba, pindahTim } = uraiBaris(game, e);
  // With two teams the button needs no menu: its arrow, its colour class and its label all name
  // the team the row would move to.
  const lawan = timLawan(tim);
  const pindah = `Pindah ke ${game.tim[lawan].judul}`;
  return (
    <BarisGift
      game={game.id}
      e={e}
      tim={tim}
      utama={utama}
      seret={seret}
      titleSeret="Seret untuk mengubah urutan"
      labelSakelar={`${nama} menyala`}
      gift={{
        title: 'Ganti gift',
        label: `Ganti gift ${e.pemicu.gift}`,
        onClick: onGantiGift,
        nama,
        sub: (
          <span className="br-harga">
            <Ikon name="koin" size={14} />
            {formatAngka(koin)} koin
          </span>
        ),
      }}
      aksi={{
        title: 'Pilih aksi',
        label: `Pilih aksi untuk ${e.pemicu.gift || 'gift'}`,
        onClick: onEdit,
        gambar: <GambarAksi game={game} kind={e.aksi.kind} />,
        nama: game.AKSI[e.aksi.kind].label,
        sub: efek.teks,
      }}
    >
      <TombolIkon ikon="edit" title="Pilih aksi" onClick={onEdit} />
      <TombolCoba onClick={coba} />
      <button
        type="button"
        className={`btn ikon kecil kl-tim br-${lawan}`}
        title={pindah}
        aria-label={pindah}
        onClick={() => pindahTim(lawan)}
      >
        {game.tim[lawan].panah}
      </button>
    </BarisGift>
  );
}

export function ModalAksiGift({ game, e, onGantiGift, onTutup }: PropsBaris & { onTutup: () => void }) {
  // With 0 coins there is no distance to work out, so the gift block below shows a dash instead.
  const { tim, nama, koin, coba, pindahTim } = uraiBaris(game, e);
  // Only the actions of the rule's present team become cards. After `pindahTim` the rule arrives
  // with another kind, `tim` follows, and the cards are built anew for the other side.
  const kartu = game.KIND_TINGKAT[tim].map((kind) => {
    const { label, tingkat, desk } = game.AKSI[kind];
    return {
      kind,
      gambar: <GambarAksi game={game} kind={kind} besar />,
      nama: label,
      bintang: teksBintangTingkat(game, tingkat),
      efek: efekKartuAksi(game, kind, e, koin),
      baris: [desk],
    };
  });
  // There is no save step: each choice is written when it is made, and `onTutup` carries no
  // values, so closing does not undo anything. The id of the price field is put together from the
  // game's prefix and the rule's id, which keeps it distinct between rules.
  return (
    <ModalBaris
      game={game.id}
      e={e}
      tim={tim}
      title={`Aksi · ${nama}`}
      sub="Pilih tim dan aksinya. Tersimpan otomatis, juga saat live."
      width={game.lebarModal}
      warna={game.warna}
      onCoba={coba}
      onTutup={onTutup}
    >
      <BlokGift
        e={e}
        judul="GIFT"
        nama={nama}
        sub={`${formatAngka(koin)} koin · sebagai gift lain bernilai ${koin ? teksJarakKoin(game, koin) : '—'}`}
        onGanti={onGantiGift}
      />
      <BlokTim
        judul="TIM"
        tim={tim}
        label={(sisi) => judulBerpanah(game, sisi)}
        onPilih={pindahTim}
        ket={`Pengirim gift ini masuk ${game.tim[tim].judul}.`}
      />
      <KisiAksiBaris game={game.id} e={e} kartu={kartu} />
      <small className="sk-sub">
        Aksi setingkat koin gift dengan jumlah 1 = nilai koin gift itu (sama dengan nilainya sebagai gift lain). Aksi
        tingkat lain atau jumlah lebih dari 1 = angka tetap aksi itu.
      </small>
      <KotakKodeDonasi
        game={game.id}
        e={e}
        koin={koin}
        idHarga={`${game.awalan}Harga${e.id}`}
        ket={(aksi) =>
          `Penonton menulis #kode di pesan donasi: tiap kelipatan harga = ${aksi}, sisanya lewat Gift lain.`
        }
      />
    </ModalBaris>
  );
}
