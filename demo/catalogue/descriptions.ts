/*
 * Keeps the translated descriptions of titles and finds them by kind and number. Texts for videos,
 * series and playlists are parsed by readNames into one table per item type, and those for the
 * large pictures above the rows into a table apart. All parsing happens while the module loads;
 * after that the two exported functions only look things up. Both answer with an empty object
 * where there is no row, so callers can ask for a language without first checking whether the
 * title has been translated.
 */
import { readNames } from './titles.ts';
import type { ItemType } from './types.ts';

// What viewers open first is told in their language. id | French | German | Arabic | Chinese
const ofVideos = `
1001 | La dernière nuit avant l'extinction du vieux phare, son gardien prend la barque pour tenir une promesse vieille de quarante ans. | In der letzten Nacht, bevor der alte Leuchtturm erlischt, rudert sein Wärter hinaus, um ein vierzig Jahre altes Versprechen einzulösen. | في الليلة الأخيرة قبل أن تنطفئ المنارة القديمة، يجدف حارسها إلى البحر ليفي بوعد عمره أربعون عاما. | 老灯塔熄灭前的最后一夜，守塔人划船出海，去兑现四十年前的诺言。
1002 | Nell a traversé l'Ouden dix mille fois sans jamais descendre sur l'autre rive. Ce matin, elle le fait. | Nell hat die Ouden zehntausendmal überquert und ist nie am anderen Ufer ausgestiegen. Heute Morgen tut sie es. | عبرت نيل نهر أودن عشرة آلاف مرة ولم تنزل قط على الضفة الأخرى. هذا الصباح تنزل. | 内尔横渡奥登河上万次，却从未在对岸下过船。今天早晨，她下了。
1003 | Quand la mer se retire plus loin que jamais, un village englouti rend l'un de ses secrets. | Als sich das Meer weiter zurückzieht als je zuvor, gibt ein versunkenes Dorf eines seiner Geheimnisse her. | حين ينحسر البحر أبعد مما يتذكر أحد، تعيد قرية غارقة سرا من أسرارها. | 潮水退到前所未有的远处，沉没的村庄交还了一个秘密。
1004 | Deux frères qui ne se parlent plus depuis l'enterrement partagent une petite barque et pas un souffle de vent. | Zwei Brüder, die seit der Beerdigung schweigen, teilen sich ein kleines Boot und kein bisschen Wind. | شقيقان لم يتكلما منذ الجنازة يتقاسمان قاربا صغيرا بلا أي ريح. | 葬礼后再没说过话的两兄弟，同在一条小船上，没有一丝风。
1005 | La cloche de tempête sonne à Dunmarrow, et tous ceux qui juraient de partir reviennent sauver la ville. | In Dunmarrow läutet die Sturmglocke, und alle, die fortwollten, rennen zurück, um die Stadt zu retten. | يدق جرس العاصفة في دنمارو، فيعود كل من أقسم على الرحيل لينقذ البلدة. | 邓马罗响起风暴警钟，发誓离开的人都跑回来拯救小镇。
1013 | Une veuve reprend la route des caravanes de son mari et comprend pourquoi il rentrait toujours les mains vides. | Eine Witwe übernimmt die Karawanenroute ihres Mannes und erfährt, warum er stets mit leeren Händen heimkam. | أرملة تتولى طريق قوافل زوجها وتعرف لماذا كان يعود دائما خالي اليدين. | 寡妇接手亡夫的商队路线，终于明白他为何总是空手而归。
1020 | L'équipage d'une station météo perd le contact avec la Terre et découvre combien cela lui plaît. | Die Crew einer Wetterstation verliert den Kontakt zum Boden und merkt, wie gut ihr das gefällt. | يفقد طاقم محطة أرصاد الاتصال بالأرض ويكتشف كم يروق له ذلك. | 气象站的船员与地面失去联系，却发现自己乐在其中。
1033 | Le soir du réveillon, un ascenseur tombe en panne avec l'architecte, le concierge et l'héritier à bord. | An Silvester bleibt ein Aufzug stecken, darin die Architektin, der Hausmeister und der Erbe. | ليلة رأس السنة يتعطل مصعد وفيه المهندسة المعمارية والحارس والوريث. | 跨年夜，电梯停在半空，里面是建筑师、看门人和继承人。
1046 | Les tempêtes ne font pas peur à la capitaine Oda Fennimore. La jeune pilote qui doit la remplacer, si. | Stürme machen Kapitänin Oda Fennimore keine Angst. Die junge Lotsin, die sie ablösen soll, schon. | العواصف لا تخيف القبطانة أودا فينيمور، بل المرشدة الشابة التي ستحل محلها. | 风暴吓不倒奥达·芬尼莫尔船长，将要接替她的年轻引航员却可以。
1050 | Le navigateur est sûr de la position du navire. Le phare devant lui appartient à une autre époque. | Der Navigator kennt die Position des Schiffs genau. Der Leuchtturm voraus gehört in eine andere Zeit. | الملاح واثق من موقع السفينة، لكن المنارة التي أمامه تنتمي إلى زمن آخر. | 领航员确信船的位置，可前方的灯塔属于另一个年代。
1078 | Une montagne filmée à chaque heure de l'année, avec la plus belle image que nous ayons jamais montrée. | Ein Berg, gefilmt zu jeder Stunde des Jahres, im schönsten Bild, das wir je gezeigt haben. | جبل واحد صُوّر في كل ساعة من العام بأجمل صورة عرضناها حتى الآن. | 一座山，拍遍一年中的每个时辰，用我们至今最美的画面呈现。
`;

/**
 * Columns follow the same order as for the videos: French, German, Arabic, Chinese. Nothing in a
 * row says which language a cell is in, so swapping two cells would show viewers the wrong one.
 * Arabic runs from right to left, and an editor may display the cells around it in another order
 * than they are stored; count the bars from the start of the line when editing. Row 8 names the
 * year 1976 in all four languages, and the credits of series 8 give it too, so a change has to be
 * made in each of those places.
 */
const ofSeries = `
7 | Quatre hivers, une lampe et un rocher en mer : les gardiens de Skerrow veillent sur les navires et, moins bien, sur leurs secrets. | Vier Winter, eine Lampe und ein Fels im Meer: Die Wärter von Skerrow hüten die Schifffahrt und, weniger gut, ihre Geheimnisse. | أربعة شتاءات ومصباح وصخرة في البحر: حراس سكيرو يحرسون السفن، وبنجاح أقل، أسرارهم. | 四个冬天、一盏灯、海中一块礁石：斯凯罗的守灯人守护航道，却守不住自己的秘密。
8 | Depuis 1976, les mêmes cinéastes passent chaque année dans une seule rue de Port Averley. Cinquante rues, et presque aucune de tranquille. | Seit 1976 verbringen dieselben Filmemacher jedes Jahr in einer einzigen Straße von Port Averley. Fünfzig Straßen, und kaum eine davon ruhig. | منذ عام 1976 يقضي صانعو الأفلام أنفسهم كل عام في شارع واحد من بورت أفرلي. خمسون شارعا، ولا يكاد يهدأ منها واحد. | 自1976年起，同一组电影人每年只拍埃弗利港的一条街。五十条街，几乎没有一条安静。
9 | Deux dynasties du cidre, une haie et un mariage censé tout régler. Prochainement. | Zwei Apfelweindynastien, eine Hecke und eine Hochzeit, die alles regeln soll. Demnächst. | عائلتان عريقتان في عصير التفاح، وسياج واحد، وزفاف يفترض أن يحل كل شيء. قريبا. | 两个苹果酒世家，一道树篱，和一场本该了结一切的婚礼。敬请期待。
10 | L'inspectrice Ilka Voss enquête pendant les mois calmes d'une station balnéaire bruyante. | Inspektorin Ilka Voss ermittelt in den stillen Monaten eines lauten Badeorts. | المفتشة إيلكا فوس تحقق في الأشهر الهادئة لبلدة ساحلية صاخبة. | 喧闹海滨小城的淡季里，探长伊尔卡·沃斯展开调查。
11 | Un cuisinier, une casserole et chaque semaine une autre cuisine. Les recettes sont courtes, les histoires un peu moins. | Ein Koch, eine Pfanne und jede Woche eine andere Küche. Die Rezepte sind kurz, die Geschichten dauern länger. | طاه واحد ومقلاة واحدة ومطبخ جديد كل أسبوع. الوصفات قصيرة والحكايات أطول. | 一位厨师，一口锅，每周换一间厨房。菜谱很短，故事更长。
12 | L'année la plus sauvage des îles du Nord, filmée depuis des terriers, des falaises et un bateau vraiment trop petit. | Das wildeste Jahr der nördlichen Inseln, gefilmt aus Bruthöhlen, von Klippen und aus einem Boot, das wirklich zu klein war. | أكثر أعوام الجزر الشمالية جموحا، صُوّر من الجحور والمنحدرات ومن قارب كان صغيرا أكثر مما ينبغي. | 北方群岛最狂野的一年，镜头来自洞穴、悬崖，和一条实在太小的船。
13 | Une comédie sur une station de radio que personne n'écoute, et sur les quatre personnes qui la tiennent éveillée. | Eine Komödie über einen Radiosender, den niemand hört, und die vier Menschen, die ihn wach halten. | كوميديا عن محطة إذاعية لا يستمع إليها أحد، وعن أربعة أشخاص يبقونها مستيقظة. | 一部喜剧：一家没人听的电台，和让它彻夜不眠的四个人。
14 | Petit bateau, grand port. Des aventures pour tous ceux qui ont encore besoin d'aide pour leurs lacets. | Kleines Boot, großer Hafen. Abenteuer für alle, die beim Schuhebinden noch Hilfe brauchen. | قارب صغير في ميناء كبير. مغامرات لكل من لا يزال يحتاج إلى من يربط له حذاءه. | 小小的船，大大的港口。献给每个还不会自己系鞋带的人。
15 | Trente et une personnes, trente et un instruments de la casse et un chef d'orchestre qui vendait des assurances. | Einunddreißig Menschen, einunddreißig Instrumente vom Schrottplatz und ein Dirigent, der früher Versicherungen verkaufte. | واحد وثلاثون شخصا، وواحدة وثلاثون آلة من ساحة الخردة، وقائد أوركسترا كان يبيع التأمين. | 三十一个人，三十一件废品场里的乐器，和一位卖过保险的指挥。
`;

/**
 * Again French, German, Arabic, Chinese after the number. Some texts state facts about the list
 * they describe: 42 speaks of twenty-five stories, 300 of three short films, and 301 says that its
 * first film is still on the way. These are plain words that nothing here compares with what the
 * playlists hold, so whoever adds or removes a film has to reword all four cells by hand. The
 * numbers needn't be consecutive, as the jump from 42 to 300 shows, because rows are found by
 * number and not by position.
 */
const ofPlaylists = `
42 | Vingt-cinq histoires où quelqu'un aurait dû écouter le capitaine du port. | Fünfundzwanzig Geschichten, in denen jemand auf den Hafenmeister hätte hören sollen. | خمس وعشرون قصة كان على أحدهم فيها أن يصغي إلى مدير الميناء. | 二十五个本该听港务长一句劝的故事。
300 | Un village, une journée, trois courts métrages : basse mer, mer étale et pleine mer. | Ein Dorf, ein Tag, drei Kurzfilme: Niedrigwasser, Stauwasser, Hochwasser. | قرية واحدة ويوم واحد وثلاثة أفلام قصيرة: جزر وسكون ومد. | 一个村庄，一天，三部短片：低潮、平潮、高潮。
301 | Notre expédition d'hiver vient à peine de partir. Le premier film arrivera avec le premier courrier. | Unsere Winterexpedition ist eben erst aufgebrochen. Der erste Film kommt mit der ersten Post. | انطلقت رحلتنا الشتوية للتو، وسيصل أول فيلم مع أول بريد. | 我们的冬季探险队刚刚出发，第一部影片会随第一批邮件抵达。
302 | Assez court pour la bouilloire. Assez long pour l'oublier. | Kurz genug für den Wasserkessel. Lang genug, um ihn zu vergessen. | قصيرة بما يكفي لغلي الماء، وطويلة بما يكفي لنسيانه. | 短到只够烧一壶水，长到让你忘了它。
303 | Des chambres closes, des manteaux trempés et un invité qui en sait trop. | Verschlossene Zimmer, nasse Mäntel und ein Gast, der zu viel weiß. | غرف مغلقة ومعاطف مبللة وضيف يعرف أكثر مما ينبغي. | 上锁的房间、湿透的大衣，和一位知道太多的客人。
304 | À regarder après le dîner, sous peine de regrets. | Erst nach dem Abendessen ansehen, sonst bereut man es. | شاهدوها بعد العشاء، وإلا ندمتم. | 请在晚饭后观看，否则后果自负。
305 | Un air léger, de longues vues et quantité de mauvais choix de chaussures. | Dünne Luft, weite Blicke und sehr viele Fehlentscheidungen beim Schuhwerk. | هواء خفيف ومناظر بعيدة وكثير من القرارات السيئة في اختيار الأحذية. | 稀薄的空气，辽远的风景，和许多穿错鞋的决定。
306 | Des films qui plaisent à six, à seize et à soixante ans. | Filme, die mit sechs, mit sechzehn und mit sechzig gefallen. | أفلام تناسب السادسة والسادسة عشرة والستين. | 六岁、十六岁、六十岁都爱看的电影。
307 | Des images calmes pour une semaine bruyante. De préférence, rideaux encore tirés. | Ruhige Bilder für eine laute Woche. Am besten, solange die Vorhänge noch zu sind. | صور هادئة لأسبوع صاخب، والأفضل أن تبقى الستائر مسدلة. | 给喧闹一周的安静画面，最好先别拉开窗帘。
308 | Des accordéons, des cuivres et une grange pleine de micros. | Akkordeons, Blech und eine Scheune voller Mikrofone. | أكورديون وآلات نحاسية وحظيرة مليئة بالميكروفونات. | 手风琴、铜管乐，和满满一谷仓的麦克风。
309 | Toutes les enquêtes de l'inspectrice Ilka Voss, des parapluies au train fantôme. | Alle Fälle der Inspektorin Ilka Voss, von den Regenschirmen bis zur Geisterbahn. | كل قضايا المفتشة إيلكا فوس، من المظلات إلى قطار الأشباح. | 探长伊尔卡·沃斯的全部案件，从雨伞到幽灵列车。
310 | Des signaux étranges, des jours en trop et la station la plus tranquille en orbite. | Seltsame Signale, überzählige Tage und die stillste Raumstation im Orbit. | إشارات غريبة وأيام زائدة وأهدأ محطة فضائية في المدار. | 奇怪的信号、多出来的日子，和轨道上最安静的空间站。
311 | Des trains lents, des lettres en retard et des gens qui ont failli le dire. | Langsame Züge, späte Briefe und Menschen, die es beinahe gesagt hätten. | قطارات بطيئة ورسائل متأخرة وأناس كادوا يقولونها. | 慢车、迟到的信，和差一点就说出口的人。
`;

/**
 * Kept out of the tables by item type because these numbers count something else and overlap with
 * those of the series. Number 11 is a cook with one pan as a series, but forty thousand puffins
 * here; 12 is a year on the northern islands there and a small, loud boat here. Merged into one
 * table, one text would take the place of the other. Not each number has a row: 3 and 6 to 10 are
 * absent, and asking for them gives an empty object. Unlike the texts above, this one is parsed on
 * the spot, so no raw string keeps a name.
 */
const ofHeroes = readNames(`
1 | Pendant quarante ans, le gardien a regardé les autres rentrer au port. La dernière nuit de la lampe, c'est lui qui prend la barque. | Vierzig Jahre lang sah der Wärter andere heimkehren. In der letzten Nacht der Lampe nimmt er selbst das Boot. | أربعين عاما ظل الحارس يشاهد الآخرين يعودون إلى ديارهم. وفي الليلة الأخيرة للمصباح يركب القارب بنفسه. | 四十年来，守塔人看着别人回家。灯火将熄的最后一夜，他自己上了船。
2 | La lumière électrique arrive à Skerrow. Il reste un été à deux gardiens, et une cave pleine de choses qu'ils ne se sont jamais dites. | Das elektrische Licht kommt nach Skerrow. Zwei Wärtern bleiben ein Sommer und ein Keller voller Dinge, die sie einander nie gesagt haben. | الضوء الكهربائي في طريقه إلى سكيرو. بقي للحارسين صيف واحد وقبو مليء بأشياء لم يقلها أحدهما للآخر. | 电灯即将照亮斯凯罗。两位守灯人只剩一个夏天，和满满一地窖从未说出口的话。
4 | Le ring est posé sur l'eau, la cloche vient d'un ferry, et personne au premier rang ne reste au sec. | Der Ring steht auf dem Wasser, die Glocke stammt von einer Fähre, und in der ersten Reihe bleibt niemand trocken. | الحلبة فوق الماء، والجرس من عبّارة قديمة، ولا أحد في الصف الأول يبقى جافا. | 擂台立在水上，铃来自一艘渡轮，第一排没人能保持干爽。
5 | Service de nuit est à l'antenne, comme chaque nuit, que quelqu'un écoute ou non. | Die Nachtredaktion ist auf Sendung, wie jede Nacht, ob jemand zuhört oder nicht. | مكتب الليل على الهواء كما في كل ليلة، سواء استمع أحد أم لم يستمع. | 夜班电台照常播出，夜夜如此，无论有没有人在听。
11 | En une seule nuit de mars, quarante mille macareux rentrent chez eux, et l'équipe de tournage doit rendre son terrier. | In einer einzigen Märznacht kommen vierzigtausend Papageientaucher heim, und das Filmteam muss seine Bruthöhle räumen. | في ليلة واحدة من مارس يعود أربعون ألف طائر بفن إلى ديارها، وعلى فريق التصوير أن يعيد الجحر. | 三月的一夜，四万只海鹦归巢，摄制组只好让出它们的洞穴。
12 | Il est petit, il est bruyant, et le plus gros navire du port a peur du noir. | Er ist klein, er ist laut, und das größte Schiff im Hafen hat Angst im Dunkeln. | إنه صغير وصاخب، وأكبر سفينة في الميناء تخاف من الظلام. | 他个头小，嗓门大，而港口最大的船怕黑。
`);

/**
 * Partial because an item type may have no table at all. The lookup below copes with both gaps:
 * the question mark skips a type without a table, and the empty object stands in for a number
 * without a row. So VOD with 1001 finds the lighthouse keeper, while VOD with 1006 gives an empty
 * object, just as a type not listed here does, and a caller can't tell the two apart. The type has
 * to come first, since a number means something only within its own kind. This must stay below the
 * three texts, as a const can't be read before its own line has run.
 */
const tables: Partial<Record<ItemType, ReturnType<typeof readNames>>> = {
  VOD: readNames(ofVideos),
  VOD_SERIES: readNames(ofSeries),
  PLAYLIST: readNames(ofPlaylists),
};

/** What a title is about, by language; nothing for those told in English alone. */
export const descriptionsOf = (type: ItemType, id: number) => tables[type]?.get(id) ?? {};

/** The same of what stands large above the rows. */
export const heroDescriptionsOf = (id: number) => ofHeroes.get(id) ?? {};
