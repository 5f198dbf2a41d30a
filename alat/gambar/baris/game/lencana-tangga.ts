import type { AksiGame } from './aksi';

/** The stair's actions, which Candi Awan has too. */
export const LENCANA_TANGGA: AksiGame = {
  bingkai: 'M110 20Q128 4 146 20L236 110Q252 128 236 146L146 236Q128 252 110 236L20 146Q4 128 20 110Z',
  maju: ['#ffe27a', '#f08a1f'],
  mundur: ['#b89bff', '#5a2fc8'],
  hebat: 5,
  aksi: {
    maju: {
      naik1: ['1f9da', '1f388'],
      layanganTarik: ['1fa81'],
      naik2: ['1f474', '1f45f'],
      elangBondol: ['1f985'],
      naik3: ['1f9d9', '1f4a8'],
      naik4: ['1f916', '1f680'],
      becakTerbang: ['1f6fa', '1fabd'],
      jembatanPelangi: ['1f308'],
      keretaAwan: ['1f682', '2601-fe0f'],
      pinisiLangit: ['26f5', '2728'],
    },
    mundur: {
      turun1: ['1f412', '1f34c'],
      emberTumpah: ['1faa3', '1f4a6', 150],
      turun2: ['1f98f'],
      kerbauDuduk: ['1f403'],
      turun3: ['1f977'],
      turun4: ['1f409', '1f525'],
      anginPuyuh: ['1f32a-fe0f'],
      perosotanLicin: ['1f6dd'],
      guritaAwan: ['1f419', '2601-fe0f'],
      butoIjo: ['1f9cc'],
    },
  },
};
