/*
 * Holds the Indonesian display texts of the actions in two tables with no key in common.
 * KATALOG_AKSI is keyed by base kind and carries label, side, effect and description;
 * KET_KENDARAAN is keyed by tiered vehicle id and carries a description alone, because label, team
 * and coins of those vehicles are set in kendaraan.ts. The numbers inside the texts are plain
 * wording: no push, price or duration is worked out here, so a changed rule needs its text changed
 * by hand.
 */
import { tabelKunci } from '../bersih/saring';

/**
 * Ten kinds, five for each side, carry both `tingkat` and `koin`; the others carry neither. A
 * missing `koin` does not mean that the kind counts for nothing: kendaraan.ts still counts `sapi`
 * as 1.5 coins, `mobil` as 1 and `badai` as 30 when it picks a tiered vehicle.
 */
export interface InfoAksi {
  /**
   * Not unique: `like`, `likeMaju` and `likeMundur` are all "Hati", so entries have to be told
   * apart by their key. The 2.5D cast takes its names elsewhere, which is why `tukang` is "Tukang
   * tembok" here and "Tukang Jalan" there; a new name here does not reach that view.
   */
  label: string;
  /** The side on which lists show the action; `bantu` and `ganggu` help or hinder without pushing. */
  golongan: 'maju' | 'mundur' | 'bantu' | 'ganggu';
  /** The old tier 1 to 5 and its coins; only base vehicles have them. */
  tingkat?: number;
  /**
   * Tiers 1 to 5 cost 1, 5, 10, 30 and 100 on both sides. This is a copy for display:
   * koinKindTanjakan reads TANGGA_AKSI_LAMA instead, so a new price has to be entered in both
   * places. The tier beside it is not the tier of the newer vehicles either: `roket` is tier 4
   * here, yet its 30 coins bring `trukTangki`, which is tier 5 of 10.
   */
  koin?: number;
  /** Short effect text; the guide rescales the metres in it. */
  efek: string;
  /**
   * A full sentence for the reader. It names no distance, so it stays true when the metres in
   * `efek` are rescaled; keep it that way in new entries. Percentages do appear in both texts, as
   * the 30% of `bensin` and the 25% of `kuras`, and have to be changed together.
   */
  desk: string;
  /**
   * Set on the three like kinds only. It is either true or absent, as the type does not admit
   * false.
   */
  khusus?: true;
}

/** Texts of the base action kinds. */
export const KATALOG_AKSI: Readonly<Record<string, InfoAksi>> = tabelKunci<InfoAksi>({
  gokartKawan: {
    label: 'Mobil polisi',
    golongan: 'maju',
    tingkat: 1,
    koin: 1,
    efek: '+10 m maju',
    desk: 'Mobil polisi dengan sirene menyala menempel di bemper belakang dan mendorong maju.',
  },
  trukKawan: {
    label: 'Ambulans',
    golongan: 'maju',
    tingkat: 2,
    koin: 5,
    efek: '+50 m maju',
    desk: 'Ambulans datang dengan sirene dan mendorong dari belakang.',
  },
  buldoserKawan: {
    label: 'Damkar',
    golongan: 'maju',
    tingkat: 3,
    koin: 10,
    efek: '+100 m maju',
    desk: 'Truk pemadam kebakaran bertangga mendorong dari belakang dengan tenaga besar.',
  },
  roket: {
    label: 'Roket',
    golongan: 'maju',
    tingkat: 4,
    koin: 30,
    efek: '+300 m maju',
    desk: 'Roket melayang menempel di belakang mobil dan menyembur ke belakang.',
  },
  jetKawan: {
    label: 'Jet kawan',
    golongan: 'maju',
    tingkat: 5,
    koin: 100,
    efek: '+1.000 m maju',
    desk: 'Jet tempur kawan menukik dari belakang dan mendorong dengan afterburner.',
  },
  gokartLawan: {
    label: 'Taksi',
    golongan: 'mundur',
    tingkat: 1,
    koin: 1,
    efek: '−10 m mundur',
    desk: 'Taksi tim lawan membunyikan klakson dan mendorong dari depan.',
  },
  trukLawan: {
    label: 'Mobil derek',
    golongan: 'mundur',
    tingkat: 2,
    koin: 5,
    efek: '−50 m mundur',
    desk: 'Mobil derek tim lawan mendorong dari depan.',
  },
  buldoserLawan: {
    label: 'Truk molen',
    golongan: 'mundur',
    tingkat: 3,
    koin: 10,
    efek: '−100 m mundur',
    desk: 'Truk molen beton dengan drum berputar mendorong dari depan.',
  },
  tnt: {
    label: 'Roket TNT',
    golongan: 'mundur',
    tingkat: 4,
    koin: 30,
    efek: '−300 m, meledak',
    desk: 'Roket melayang bermuatan TNT mendorong dari depan lalu meledak.',
  },
  jet: {
    label: 'Jet tempur',
    golongan: 'mundur',
    tingkat: 5,
    koin: 100,
    efek: '−1.000 m mundur',
    desk: 'Jet tempur lawan menukik, menempelkan hidungnya di bemper dan mendorong dengan afterburner.',
  },
  sapi: {
    label: 'Sapi',
    golongan: 'mundur',
    efek: '−15 m mundur',
    desk: 'Sapi berlari dari depan dan menyeruduk mobil ke belakang.',
  },
  mobil: {
    label: 'Mobil musuh',
    golongan: 'mundur',
    efek: '−10 m mundur',
    desk: 'Truk berduri musuh menabrak dari depan dan mendorong mundur.',
  },
  badai: {
    label: 'Badai',
    golongan: 'mundur',
    efek: '−300 m selama 6 dtk',
    desk: 'Langit gelap, hujan dan angin kencang dari depan mendorong mobil mundur.',
  },
  nitro: {
    label: 'Nitro',
    golongan: 'bantu',
    efek: 'mesin ×2 selama 6 dtk',
    desk: 'Tenaga mesin dua kali lipat, api biru dari knalpot.',
  },
  bensin: {
    label: 'Tambah bensin',
    golongan: 'maju',
    efek: '+30% bensin',
    desk: 'Jeriken jatuh dari langit, bensin mobil Anda bertambah 30%.',
  },
  perisai: {
    label: 'Perisai',
    golongan: 'bantu',
    efek: 'kebal dorongan 8 dtk',
    desk: 'Gelembung perisai menahan semua dorongan tim lawan.',
  },
  tukang: {
    label: 'Tukang tembok',
    golongan: 'bantu',
    efek: '+150 m HP tembok',
    desk: 'Tukang memperbaiki tembok start.',
  },
  lumpur: {
    label: 'Lumpur',
    golongan: 'ganggu',
    efek: 'licin dan lambat 6 dtk',
    desk: 'Kubangan lumpur: ban licin, mesin lemah.',
  },
  kuras: {
    label: 'Kurang bensin',
    golongan: 'mundur',
    efek: '−25% bensin',
    desk: 'Panah menembus tangki, bensin mobil Anda bocor 25%.',
  },
  like: {
    label: 'Hati',
    golongan: 'mundur',
    efek: '1,5 m per like',
    desk: 'Setiap like, hati kecil ikut mendorong untuk tim yang dipilih.',
    khusus: true,
  },
  likeMaju: { label: 'Hati', golongan: 'maju', efek: '+1,5 m per like', desk: 'Like pemain Tim Maju.', khusus: true },
  likeMundur: {
    label: 'Hati',
    golongan: 'mundur',
    efek: '−1,5 m per like',
    desk: 'Like pemain Tim Mundur.',
    khusus: true,
  },
  winTambah: { label: 'WIN +1', golongan: 'maju', efek: 'WIN +1', desk: 'Piala emas: WIN host langsung bertambah 1.' },
  winKurang: {
    label: 'WIN −1',
    golongan: 'mundur',
    efek: 'WIN −1',
    desk: 'Piala retak: WIN host langsung berkurang 1.',
  },
});

/** Descriptions of the tiered vehicles. */
export const KET_KENDARAAN: Readonly<Record<string, string>> = {
  ojol: 'Ojol menempel di bemper belakang dan mendorong maju.',
  pikapSayur: 'Pikap Kopdes dengan bak penuh pendukung mendorong dari belakang.',
  bajaj: 'Bajaj ngebut menyundul bemper belakang.',
  busTelolet: 'Bus telolet membunyikan klakson lalu mendorong dari belakang.',
  trukTangki: 'Truk tangki BBM menempel di bemper belakang dan mendorong kuat.',
  keretaKelinci: 'Kereta kelinci berisi pengirimnya mendorong mobil dari belakang dalam barisan.',
  heliDerek: 'Helikopter derek mengaitkan tali ke atap dan menerbangkan mobil maju.',
  barongsai: 'Barongsai raksasa menari lalu menyundul mobil maju.',
  konvoiMudik: 'Konvoi mobil mudik beriring mendorong dari belakang.',
  pesawatPenarik: 'Pesawat warna tim terbang rendah di depan dan menarik mobil dengan tali.',
  angkotNgetem: 'Angkot ngetem menghadang dari depan dan mendorong mundur.',
  sapiLepas: 'Sapi lepas berlari dari depan dan menyeruduk mobil ke belakang.',
  trukSawit: 'Truk sawit bermuatan tandan mendorong dari depan.',
  ekskavator: 'Ekskavator proyek mendorong dengan punggung embernya dari depan.',
  soundHajatan: 'Truk Sound Horeg berdentum dan mendorong dari depan.',
  banjirRob: 'Banjir rob datang dari depan dan menyeret mobil mundur, lalu surut.',
  mogokBeruntun: 'Deretan mobil mogok berlampu hazard menghadang dan mendorong mundur.',
  hujanBadai: 'Awan badai, hujan dan angin kencang dari depan mendorong mobil mundur.',
  trukMolen: 'Truk molen raksasa dengan drum berputar mendorong dari depan.',
  ondelOndel: 'Ondel-ondel raksasa yang ramah menahan mobil dengan kedua tangannya.',
};

/**
 * A second name for the same table, not a copy, so an entry added above shows under both names.
 * kendaraan.ts passes both on.
 */
export { KATALOG_AKSI as INFO_AKSI_TANJAKAN };
