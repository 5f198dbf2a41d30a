/*
 * Lets the user search the gifts and pick one or several. `PemilihGift` takes the gifts and
 * actions from the store, filters them by the search text and works out who uses each gift;
 * `UbinGift` draws that and either passes a click on or explains the refusal. `ModalPilihGift`
 * puts the grid in a dialog: a single choice is reported and closes it at once, while several are
 * gathered as ids in its own state until the footer button hands them over.
 */
import { type CSSProperties, useDeferredValue, useMemo, useState } from 'react';
import { modeHp } from '../host/info-hp';
import { Ikon } from '../icons';
import { ambilTanggaKoin } from '../inti/dokumen/tangga-koin';
import { cariGift, daftarGift } from '../inti/katalog/gift';
import type { AksiKustom } from '../inti/model-aksi';
import { namaGiftNormal } from '../inti/model-aksi/pemicu';
import { ambilKeadaan, pakaiKeadaan, tampilkanToast } from '../inti/toko';
import type { Gift } from '../inti/toko/keadaan';
import {
  aksiGiftTerpasang,
  type GiftTerpasang,
  giftUnikUrutHarga,
  labelHasilCariGift,
  PETUNJUK_CARI_GIFT,
  petakanAksiPemicu,
  saringGift,
} from './cari-gift';
import { IkonGift } from './ikon-gift';
import { Modal } from './modal';
import { type PemakaianGift, pemakaianGift, teksHargaGift } from './ubin-gift';

/**
 * One shared array, so that the fallback is the same object at every render and the memo that
 * depends on `aksi` is not computed again for nothing.
 */
const TANPA_AKSI: readonly AksiKustom[] = [];

export interface PropsPemilihGift {
  /** The game (or "global") whose actions mark the gifts; "" = the game page that is open, if any. */
  scope?: string;
  /** What the game's own settings do with gifts. */
  terpasang?: readonly GiftTerpasang[];
  terpilih?: (gift: Gift) => boolean;
  /** Id of the action being edited. */
  aksiIni?: string;
  /** Refuse gifts that another action uses. */
  tolakLain?: boolean;
  /** Show which coin tier takes a gift that no action uses. */
  tangga?: boolean;
  onPick: (gift: Gift) => void;
  /** Id of the search field. */
  cariId?: string;
  /** Larger pictures. */
  besar?: boolean;
}

/** The searchable grid of all gifts, the cheapest first. */
export function PemilihGift({
  scope = '',
  terpasang,
  terpilih,
  aksiIni = '',
  tolakLain = false,
  tangga = false,
  onPick,
  cariId = 'cariGift',
  besar = false,
}: PropsPemilihGift) {
  const { daftar, aksi, lingkup, anakTangga } = pakaiKeadaan((keadaan) => {
    const { route, docs } = keadaan;
    // A scope that was passed in wins over the game page that is open. With neither, the stored
    // actions and the coin tiers are left out, and only `terpasang` marks gifts.
    const lingkup = scope || (route.scope === 'game' && route.game) || '';
    return {
      daftar: daftarGift(keadaan),
      aksi: docs.aksi?.data?.actions ?? TANPA_AKSI,
      lingkup,
      anakTangga: tangga && lingkup ? ambilTanggaKoin(keadaan, lingkup) : null,
    };
  });
  const [cari, aturCari] = useState('');
  // The field shows `cari` at once, while the grid may lag behind with this copy, so typing stays
  // fluent over a long list. The result label and the notice for no match use the copy too, so
  // that they fit the gifts on show.
  const dicari = useDeferredValue(cari);

  const gift = useMemo(() => giftUnikUrutHarga(daftar), [daftar]);
  // A caller that builds `terpasang` anew at each render makes this run every time.
  const peta = useMemo(
    () =>
      petakanAksiPemicu([...aksiGiftTerpasang(terpasang ?? [], lingkup), ...(lingkup ? aksi : TANPA_AKSI)], lingkup),
    [aksi, terpasang, lingkup],
  );
  const temuan = useMemo(() => saringGift(gift, dicari), [gift, dicari]);
  // Compares the scope as well, so a tier with the same id in another game is not counted.
  const aksiTingkat = (id: string) => aksi.filter((isi) => isi.tangga === id && isi.scope === lingkup);

  return (
    <div className={`pilih-gift ${besar ? 'besar' : ''}`}>
      <label className="sr-only" htmlFor={cariId}>
        Cari gift
      </label>
      <input
        id={cariId}
        className="input"
        type="search"
        autoComplete="off"
        placeholder={PETUNJUK_CARI_GIFT}
        value={cari}
        onChange={(e) => aturCari(e.target.value)}
      />
      {/* In a dialog on the phone the focus starts here: in the field it would call up a keyboard over the gifts. */}
      <p className="pilih-gift-label" role="status" tabIndex={-1} data-autofocus={modeHp || undefined}>
        {labelHasilCariGift(temuan, dicari)}
      </p>
      {temuan.hasil.length ? (
        <div className="pilih-gift-kisi">
          {temuan.hasil.map((isi) => {
            // The map is keyed by the normalised name, not by the id. The same name is the React
            // key below, so two results must not share it.
            const milik = peta.gift.get(namaGiftNormal(isi)) ?? TANPA_AKSI;
            const pemakaian = pemakaianGift(isi, { aksi: milik, aksiIni, tolakLain, tangga: anakTangga, aksiTingkat });
            return (
              <UbinGift
                key={namaGiftNormal(isi)}
                gift={isi}
                pemakaian={pemakaian}
                terpilih={terpilih?.(isi) ?? false}
                ukuran={besar ? 46 : 40}
                onPick={onPick}
              />
            );
          })}
        </div>
      ) : (
        <p className="redup">
          {dicari.trim() ? `Tidak ada gift bernama "${dicari.trim()}".` : 'Daftar gift belum termuat.'}
        </p>
      )}
    </div>
  );
}

interface PropsUbinGift {
  gift: Gift;
  pemakaian: PemakaianGift;
  terpilih: boolean;
  ukuran: number;
  onPick: (gift: Gift) => void;
}

function UbinGift({ gift, pemakaian, terpilih, ukuran, onPick }: PropsUbinGift) {
  const { dipakai, ini, tolak, warna, baris, title, lain } = pemakaian;
  const rupa = [
    'ubin-gift',
    dipakai && 'dipakai',
    ini && 'ini',
    terpilih && 'pilih',
    tolak && 'tolak',
    warna && 'tingkat',
  ];
  // A refused tile is marked with `aria-disabled` only. With `disabled` the click would not
  // arrive, and the user would not learn which action holds the gift.
  const klik = () => {
    if (tolak) tampilkanToast(`${gift.name} dipakai ${lain}. Satu gift hanya untuk satu aksi.`);
    else onPick(gift);
  };
  return (
    <button
      type="button"
      className={rupa.filter(Boolean).join(' ')}
      style={warna ? ({ '--tingkat': warna } as CSSProperties) : undefined}
      title={title || undefined}
      aria-pressed={terpilih}
      aria-disabled={tolak || undefined}
      onClick={klik}
    >
      {dipakai && (
        <span className="ubin-gift-cek">
          <Ikon name="check" size={12} />
        </span>
      )}
      <IkonGift gift={gift} size={ukuran} />
      <b>{gift.name}</b>
      <span className="ubin-gift-harga">{teksHargaGift(gift)}</span>
      <small>{baris}</small>
    </button>
  );
}

export interface PropsModalPilihGift {
  title?: string;
  sub?: string;
  /** Choose several gifts. */
  multi?: boolean;
  /** Ids chosen at the start. */
  initial?: readonly string[];
  scope?: string;
  terpasang?: readonly GiftTerpasang[];
  /**
   * Called for a single choice, right before `onClose`; with `multi` only `onPickMany` is called.
   */
  onPick?: (gift: Gift) => void;
  /** The chosen gifts in the order of choice. */
  onPickMany?: (gift: Gift[]) => void;
  onClose: () => void;
}

export function ModalPilihGift({
  title = 'Pilih gift',
  sub = 'Harga dalam koin TikTok.',
  multi = false,
  initial = [],
  scope = '',
  terpasang,
  onPick,
  onPickMany,
  onClose,
}: PropsModalPilihGift) {
  // `initial` counts at the first render only; changing it while the dialog is open has no effect.
  const [id, aturId] = useState<readonly string[]>(initial);

  const pilih = (gift: Gift) => {
    if (multi) {
      // Picking a chosen gift again takes it out, and a new one goes to the end: from a, b a pick
      // of a leaves b, and another pick of a gives b, a.
      aturId((lama) => (lama.includes(gift.id) ? lama.filter((isi) => isi !== gift.id) : [...lama, gift.id]));
      return;
    }
    onPick?.(gift);
    onClose();
  };
  const pakai = () => {
    // Ids become gifts only now, from the store as it is at this moment. One that `cariGift`
    // answers with null is dropped, so the caller can get fewer gifts than the button counted,
    // even none.
    onPickMany?.(id.map((isi) => cariGift(isi, ambilKeadaan())).filter((gift) => gift !== null));
    onClose();
  };

  // This is false for a single choice, and `Modal` then draws no footer.
  const kaki = multi && (
    <>
      <span className="redup" role="status">
        {id.length} gift dipilih
      </span>
      <button type="button" className="btn ujung" onClick={onClose}>
        Batal
      </button>
      <button type="button" className="btn utama" disabled={!id.length} onClick={pakai}>
        {id.length ? `Pakai ${id.length} gift` : 'Pakai gift'}
      </button>
    </>
  );
  return (
    <Modal title={title} sub={sub} width={760} onClose={onClose} footer={kaki} kelas="modal-gift">
      <PemilihGift
        scope={scope}
        terpasang={terpasang}
        terpilih={multi ? (gift) => id.includes(gift.id) : undefined}
        onPick={pilih}
      />
    </Modal>
  );
}
