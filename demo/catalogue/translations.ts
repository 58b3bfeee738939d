/*
 * Translates short texts of the catalogue's pages, with the English wording itself as the key. The
 * table is read once into a map from the English text to its whole row; `translate` then picks the
 * row by the text and the cell by the language. The match is exact, so "Live Now" and "LIVE NOW"
 * are separate rows. If the English is reworded where it is used but not in the first column,
 * nothing fails: the text merely stays English.
 */
import { readTable } from './table.ts';

/**
 * The place of a code in this list is the column of its language: `de` is at 2, so "Home" in
 * German reads cell 2, "Start". English is column 0, unlike in the tables of titles.ts, which
 * start with an id. For a code that is not listed `indexOf` gives -1, no cell is found there, and
 * the text comes back unchanged.
 */
const languages = ['en', 'fr', 'de', 'ar', 'zh'];

/**
 * Each row is kept whole, English included, so that the positions in `languages` fit without an
 * offset. A row that ends early falls back to English, as its missing cell is undefined. A cell
 * left blank between two bars does not: it is an empty string, which `??` lets through. If a text
 * stands in two rows, the later one counts.
 */
const texts = new Map(
  readTable(`
Home | Accueil | Start | الرئيسية | 首页
Browse | Parcourir | Stöbern | تصفح | 浏览
Schedule | Programme | Termine | الجدول | 日程
Guide | Guide TV | TV-Programm | دليل القنوات | 节目指南
Docs | Documentaires | Dokus | وثائقيات | 纪录片
Kids & Family | En famille | Für Familien | الأطفال والعائلة | 儿童与家庭
Search | Recherche | Suche | بحث | 搜索
Live Now | En direct | Jetzt live | مباشر الآن | 正在直播
Releases | Sorties | Neuerscheinungen | الإصدارات | 上线日历
All Titles | Tous les titres | Alle Titel | كل العناوين | 全部影片
Account | Compte | Konto | الحساب | 账户
New on Parvel | Nouveautés Parvel | Neu bei Parvel | جديد بارفل | Parvel 新上线
Collections | Collections | Sammlungen | مجموعات | 精选合集
Tonight's picks | Notre sélection du soir | Tipps für heute Abend | اختياراتنا لهذه الليلة | 今晚推荐
Series to get lost in | Des séries où se perdre | Serien zum Versinken | مسلسلات تأخذك بعيدا | 让人沉迷的剧集
On now | À l'antenne | Läuft gerade | يعرض الآن | 正在播出
While the kettle boils | Le temps d'un thé | Bis der Tee fertig ist | ريثما يغلي الشاي | 一壶茶的时间
Now and next | Maintenant et ensuite | Jetzt und danach | الآن وبعد قليل | 现在与稍后
A weekend by the sea | Un week-end à la mer | Ein Wochenende am Meer | عطلة على البحر | 海边周末
Explore | Explorer | Entdecken | استكشف | 探索
Salt, gulls and somebody who knows more about the missing boat. | Du sel, des mouettes et quelqu'un qui en sait plus sur le bateau disparu. | Salz, Möwen und jemand, der mehr über das verschwundene Boot weiß. | ملح ونوارس وشخص يعرف المزيد عن القارب المفقود. | 海盐、海鸥，和一个更了解失踪船只的人。
Something to cook, something to watch, somebody to do the washing up. | De quoi cuisiner, de quoi regarder, et quelqu'un pour la vaisselle. | Etwas zum Kochen, etwas zum Schauen und jemand für den Abwasch. | شيء نطبخه وشيء نشاهده وأحد يغسل الأطباق. | 有菜可做，有片可看，还有人洗碗。
Fresh seasons | Nouvelles saisons | Frische Staffeln | مواسم جديدة | 新季上线
Supper club | À table | Abendessen für alle | حول المائدة | 晚餐俱乐部
Coming up live | Bientôt en direct | Demnächst live | قريبا مباشر | 即将直播
Posters worth framing | Des affiches à encadrer | Plakate zum Einrahmen | ملصقات تستحق الإطار | 值得装裱的海报
Carry on watching | Reprendre la lecture | Weiterschauen | تابع المشاهدة | 继续观看
All channels | Toutes les chaînes | Alle Sender | كل القنوات | 全部频道
Watch | Regarder | Ansehen | شاهد | 观看
Watch live | Regarder en direct | Live ansehen | شاهد مباشر | 观看直播
Start watching | Commencer | Jetzt starten | ابدأ المشاهدة | 开始观看
More like this | Dans le même esprit | Mehr davon | المزيد مثل هذا | 更多类似内容
Explore Docs | Voir les documentaires | Zu den Dokus | استكشف الوثائقيات | 探索纪录片
NEW FILM | NOUVEAU FILM | NEUER FILM | فيلم جديد | 新片
FINAL SEASON | DERNIÈRE SAISON | LETZTE STAFFEL | الموسم الأخير | 最终季
LIVE NOW | EN DIRECT | JETZT LIVE | مباشر الآن | 正在直播
LISTEN IN | À L'ÉCOUTE | REINHÖREN | استمع الآن | 收听
SIX PARTS | SIX ÉPISODES | SECHS TEILE | ستة أجزاء | 六集
TWO SEASONS | DEUX SAISONS | ZWEI STAFFELN | موسمان | 两季
Pier Nine Fight Night | Nuit de combats au quai neuf | Kampfnacht am Pier Neun | ليلة النزال على الرصيف التاسع | 九号码头格斗之夜
Radio Without Pictures | La radio sans images | Radio ohne Bilder | راديو بلا صور | 没有画面的电台
`).map((cells) => [cells[0] ?? '', cells]),
);

/** A text in another language, or as it stands where nobody has translated it. */
export const translate = (text: string, language = 'en') =>
  texts.get(text)?.[languages.indexOf(language)] ?? text;
