/** As on Japanese keyboards: the package's layout has digits in the place of a third of the letters. */
export default {
  layout: {
    default: [
      'ぬ ふ あ う え お や ゆ よ わ ほ へ ー {bksp}',
      '{tab} た て い す か ん な に ら せ ゛ ゜ む',
      '{lock} ち と し は き く ま の り れ け {enter}',
      '{shift} つ さ そ ひ こ み も ね る め ろ {shift}',
      '.com @ {space}',
    ],
    shift: [
      '1 2 3 4 5 6 7 8 9 0 - . _ {bksp}',
      '{tab} ぁ ぃ ぅ ぇ ぉ ゃ ゅ ょ っ を 「 」 ~',
      "{lock} ! ? # $ % & ' ( ) = / {enter}",
      '{shift} 、 。 ・ : ; ¥ ^ | " + * {shift}',
      '.com @ {space}',
    ],
  },
};
