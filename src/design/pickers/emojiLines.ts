// Written by scripts/emoji.mjs: the code, the search words and the name of each emoji.
export const emojiLines = `# Smileys & Emotion
1F600|grinning|grinning face
1F603|smiley|smiling face with open mouth
1F604|smile|smiling face with open mouth and smiling eyes
1F601|grin|grinning face with smiling eyes
1F606|laughing satisfied|smiling face with open mouth and tightly-closed eyes
1F605|sweat_smile|smiling face with open mouth and cold sweat
1F923|rolling_on_the_floor_laughing|rolling on the floor laughing
1F602|joy|face with tears of joy
1F642|slightly_smiling_face|slightly smiling face
1F643|upside_down_face|upside-down face
1FAE0|melting_face|melting face
1F609|wink|winking face
1F60A|blush|smiling face with smiling eyes
1F607|innocent|smiling face with halo
1F970|smiling_face_with_3_hearts|smiling face with smiling eyes and three hearts
1F60D|heart_eyes|smiling face with heart-shaped eyes
1F929|star-struck grinning_face_with_star_eyes|grinning face with star eyes
1F618|kissing_heart|face throwing a kiss
1F617|kissing|kissing face
263A-FE0F|relaxed|white smiling face
1F61A|kissing_closed_eyes|kissing face with closed eyes
1F619|kissing_smiling_eyes|kissing face with smiling eyes
1F972|smiling_face_with_tear|smiling face with tear
1F60B|yum|face savouring delicious food
1F61B|stuck_out_tongue|face with stuck-out tongue
1F61C|stuck_out_tongue_winking_eye|face with stuck-out tongue and winking eye
1F92A|zany_face grinning_face_with_one_large_and_one_small_eye|grinning face with one large and one small eye
1F61D|stuck_out_tongue_closed_eyes|face with stuck-out tongue and tightly-closed eyes
1F911|money_mouth_face|money-mouth face
1F917|hugging_face|hugging face
1F92D|face_with_hand_over_mouth smiling_face_with_smiling_eyes_and_hand_covering_mouth|smiling face with smiling eyes and hand covering mouth
1FAE2|face_with_open_eyes_and_hand_over_mouth|face with open eyes and hand over mouth
1FAE3|face_with_peeking_eye|face with peeking eye
1F92B|shushing_face face_with_finger_covering_closed_lips|face with finger covering closed lips
1F914|thinking_face|thinking face
1FAE1|saluting_face|saluting face
1F910|zipper_mouth_face|zipper-mouth face
1F928|face_with_raised_eyebrow face_with_one_eyebrow_raised|face with one eyebrow raised
1F610|neutral_face|neutral face
1F611|expressionless|expressionless face
1F636|no_mouth|face without mouth
1FAE5|dotted_line_face|dotted line face
1F636-200D-1F32B-FE0F|face_in_clouds|face in clouds
1F60F|smirk|smirking face
1F612|unamused|unamused face
1F644|face_with_rolling_eyes|face with rolling eyes
1F62C|grimacing|grimacing face
1F62E-200D-1F4A8|face_exhaling|face exhaling
1F925|lying_face|lying face
1FAE8|shaking_face|shaking face
1F60C|relieved|relieved face
1F614|pensive|pensive face
1F62A|sleepy|sleepy face
1F924|drooling_face|drooling face
1F634|sleeping|sleeping face
1F637|mask|face with medical mask
1F912|face_with_thermometer|face with thermometer
1F915|face_with_head_bandage|face with head-bandage
1F922|nauseated_face|nauseated face
1F92E|face_vomiting face_with_open_mouth_vomiting|face with open mouth vomiting
1F927|sneezing_face|sneezing face
1F975|hot_face|overheated face
1F976|cold_face|freezing face
1F974|woozy_face|face with uneven eyes and wavy mouth
1F635|dizzy_face|dizzy face
1F635-200D-1F4AB|face_with_spiral_eyes|face with spiral eyes
1F92F|exploding_head shocked_face_with_exploding_head|shocked face with exploding head
1F920|face_with_cowboy_hat|face with cowboy hat
1F973|partying_face|face with party horn and party hat
1F978|disguised_face|disguised face
1F60E|sunglasses|smiling face with sunglasses
1F913|nerd_face|nerd face
1F9D0|face_with_monocle|face with monocle
1F615|confused|confused face
1FAE4|face_with_diagonal_mouth|face with diagonal mouth
1F61F|worried|worried face
1F641|slightly_frowning_face|slightly frowning face
2639-FE0F|white_frowning_face|frowning face
1F62E|open_mouth|face with open mouth
1F62F|hushed|hushed face
1F632|astonished|astonished face
1F633|flushed|flushed face
1F97A|pleading_face|face with pleading eyes
1F979|face_holding_back_tears|face holding back tears
1F626|frowning|frowning face with open mouth
1F627|anguished|anguished face
1F628|fearful|fearful face
1F630|cold_sweat|face with open mouth and cold sweat
1F625|disappointed_relieved|disappointed but relieved face
1F622|cry|crying face
1F62D|sob|loudly crying face
1F631|scream|face screaming in fear
1F616|confounded|confounded face
1F623|persevere|persevering face
1F61E|disappointed|disappointed face
1F613|sweat|face with cold sweat
1F629|weary|weary face
1F62B|tired_face|tired face
1F971|yawning_face|yawning face
1F624|triumph|face with look of triumph
1F621|rage|pouting face
1F620|angry|angry face
1F92C|face_with_symbols_on_mouth serious_face_with_symbols_covering_mouth|serious face with symbols covering mouth
1F608|smiling_imp|smiling face with horns
1F47F|imp|imp
1F480|skull|skull
2620-FE0F|skull_and_crossbones|skull and crossbones
1F4A9|hankey poop shit|pile of poo
1F921|clown_face|clown face
1F479|japanese_ogre|japanese ogre
1F47A|japanese_goblin|japanese goblin
1F47B|ghost|ghost
1F47D|alien|extraterrestrial alien
1F47E|space_invader|alien monster
1F916|robot_face|robot face
1F63A|smiley_cat|smiling cat face with open mouth
1F638|smile_cat|grinning cat face with smiling eyes
1F639|joy_cat|cat face with tears of joy
1F63B|heart_eyes_cat|smiling cat face with heart-shaped eyes
1F63C|smirk_cat|cat face with wry smile
1F63D|kissing_cat|kissing cat face with closed eyes
1F640|scream_cat|weary cat face
1F63F|crying_cat_face|crying cat face
1F63E|pouting_cat|pouting cat face
1F648|see_no_evil|see-no-evil monkey
1F649|hear_no_evil|hear-no-evil monkey
1F64A|speak_no_evil|speak-no-evil monkey
1F48C|love_letter|love letter
1F498|cupid|heart with arrow
1F49D|gift_heart|heart with ribbon
1F496|sparkling_heart|sparkling heart
1F497|heartpulse|growing heart
1F493|heartbeat|beating heart
1F49E|revolving_hearts|revolving hearts
1F495|two_hearts|two hearts
1F49F|heart_decoration|heart decoration
2763-FE0F|heavy_heart_exclamation_mark_ornament|heart exclamation
1F494|broken_heart|broken heart
2764-FE0F-200D-1F525|heart_on_fire|heart on fire
2764-FE0F-200D-1FA79|mending_heart|mending heart
2764-FE0F|heart|heavy black heart
1FA77|pink_heart|pink heart
1F9E1|orange_heart|orange heart
1F49B|yellow_heart|yellow heart
1F49A|green_heart|green heart
1F499|blue_heart|blue heart
1FA75|light_blue_heart|light blue heart
1F49C|purple_heart|purple heart
1F90E|brown_heart|brown heart
1F5A4|black_heart|black heart
1FA76|grey_heart|grey heart
1F90D|white_heart|white heart
1F48B|kiss|kiss mark
1F4AF|100|hundred points symbol
1F4A2|anger|anger symbol
1F4A5|boom collision|collision symbol
1F4AB|dizzy|dizzy symbol
1F4A6|sweat_drops|splashing sweat symbol
1F4A8|dash|dash symbol
1F573-FE0F|hole|hole
1F4AC|speech_balloon|speech balloon
1F441-FE0F-200D-1F5E8-FE0F|eye-in-speech-bubble|eye in speech bubble
1F5E8-FE0F|left_speech_bubble|left speech bubble
1F5EF-FE0F|right_anger_bubble|right anger bubble
1F4AD|thought_balloon|thought balloon
1F4A4|zzz|sleeping symbol
# People & Body
1F44B|wave|waving hand sign
1F91A|raised_back_of_hand|raised back of hand
1F590-FE0F|raised_hand_with_fingers_splayed|hand with fingers splayed
270B|hand raised_hand|raised hand
1F596|spock-hand|raised hand with part between middle and ring fingers
1FAF1|rightwards_hand|rightwards hand
1FAF2|leftwards_hand|leftwards hand
1FAF3|palm_down_hand|palm down hand
1FAF4|palm_up_hand|palm up hand
1FAF7|leftwards_pushing_hand|leftwards pushing hand
1FAF8|rightwards_pushing_hand|rightwards pushing hand
1F44C|ok_hand|ok hand sign
1F90C|pinched_fingers|pinched fingers
1F90F|pinching_hand|pinching hand
270C-FE0F|v|victory hand
1F91E|crossed_fingers hand_with_index_and_middle_fingers_crossed|hand with index and middle fingers crossed
1FAF0|hand_with_index_finger_and_thumb_crossed|hand with index finger and thumb crossed
1F91F|i_love_you_hand_sign|i love you hand sign
1F918|the_horns sign_of_the_horns|sign of the horns
1F919|call_me_hand|call me hand
1F448|point_left|white left pointing backhand index
1F449|point_right|white right pointing backhand index
1F446|point_up_2|white up pointing backhand index
1F595|middle_finger reversed_hand_with_middle_finger_extended|reversed hand with middle finger extended
1F447|point_down|white down pointing backhand index
261D-FE0F|point_up|white up pointing index
1FAF5|index_pointing_at_the_viewer|index pointing at the viewer
1F44D|+1 thumbsup|thumbs up sign
1F44E|-1 thumbsdown|thumbs down sign
270A|fist|raised fist
1F44A|facepunch punch|fisted hand sign
1F91B|left-facing_fist|left-facing fist
1F91C|right-facing_fist|right-facing fist
1F44F|clap|clapping hands sign
1F64C|raised_hands|person raising both hands in celebration
1FAF6|heart_hands|heart hands
1F450|open_hands|open hands sign
1F932|palms_up_together|palms up together
1F91D|handshake|handshake
1F64F|pray|person with folded hands
270D-FE0F|writing_hand|writing hand
1F485|nail_care|nail polish
1F933|selfie|selfie
1F4AA|muscle|flexed biceps
1F9BE|mechanical_arm|mechanical arm
1F9BF|mechanical_leg|mechanical leg
1F9B5|leg|leg
1F9B6|foot|foot
1F442|ear|ear
1F9BB|ear_with_hearing_aid|ear with hearing aid
1F443|nose|nose
1F9E0|brain|brain
1FAC0|anatomical_heart|anatomical heart
1FAC1|lungs|lungs
1F9B7|tooth|tooth
1F9B4|bone|bone
1F440|eyes|eyes
1F441-FE0F|eye|eye
1F445|tongue|tongue
1F444|lips|mouth
1FAE6|biting_lip|biting lip
1F476|baby|baby
1F9D2|child|child
1F466|boy|boy
1F467|girl|girl
1F9D1|adult|adult
1F468|man|man
1F9D4|bearded_person|bearded person
1F9D4-200D-2642-FE0F|man_with_beard|man: beard
1F9D4-200D-2640-FE0F|woman_with_beard|woman: beard
1F468-200D-1F9B0|red_haired_man|man: red hair
1F468-200D-1F9B1|curly_haired_man|man: curly hair
1F468-200D-1F9B3|white_haired_man|man: white hair
1F468-200D-1F9B2|bald_man|man: bald
1F469|woman|woman
1F469-200D-1F9B0|red_haired_woman|woman: red hair
1F9D1-200D-1F9B0|red_haired_person|person: red hair
1F469-200D-1F9B1|curly_haired_woman|woman: curly hair
1F9D1-200D-1F9B1|curly_haired_person|person: curly hair
1F469-200D-1F9B3|white_haired_woman|woman: white hair
1F9D1-200D-1F9B3|white_haired_person|person: white hair
1F469-200D-1F9B2|bald_woman|woman: bald
1F9D1-200D-1F9B2|bald_person|person: bald
1F471-200D-2640-FE0F|blond-haired-woman|woman: blond hair
1F471-200D-2642-FE0F|blond-haired-man|man: blond hair
1F9D3|older_adult|older adult
1F474|older_man|older man
1F475|older_woman|older woman
1F64D-200D-2642-FE0F|man-frowning|man frowning
1F64D-200D-2640-FE0F|woman-frowning|woman frowning
1F64E-200D-2642-FE0F|man-pouting|man pouting
1F64E-200D-2640-FE0F|woman-pouting|woman pouting
1F645-200D-2642-FE0F|man-gesturing-no|man gesturing no
1F645-200D-2640-FE0F|woman-gesturing-no|woman gesturing no
1F646-200D-2642-FE0F|man-gesturing-ok|man gesturing ok
1F646-200D-2640-FE0F|woman-gesturing-ok|woman gesturing ok
1F481-200D-2642-FE0F|man-tipping-hand|man tipping hand
1F481-200D-2640-FE0F|woman-tipping-hand|woman tipping hand
1F64B-200D-2642-FE0F|man-raising-hand|man raising hand
1F64B-200D-2640-FE0F|woman-raising-hand|woman raising hand
1F9CF|deaf_person|deaf person
1F9CF-200D-2642-FE0F|deaf_man|deaf man
1F9CF-200D-2640-FE0F|deaf_woman|deaf woman
1F647|bow|person bowing deeply
1F647-200D-2642-FE0F|man-bowing|man bowing
1F647-200D-2640-FE0F|woman-bowing|woman bowing
1F926|face_palm|face palm
1F926-200D-2642-FE0F|man-facepalming|man facepalming
1F926-200D-2640-FE0F|woman-facepalming|woman facepalming
1F937|shrug|shrug
1F937-200D-2642-FE0F|man-shrugging|man shrugging
1F937-200D-2640-FE0F|woman-shrugging|woman shrugging
1F9D1-200D-2695-FE0F|health_worker|health worker
1F468-200D-2695-FE0F|male-doctor|man health worker
1F469-200D-2695-FE0F|female-doctor|woman health worker
1F9D1-200D-1F393|student|student
1F468-200D-1F393|male-student|man student
1F469-200D-1F393|female-student|woman student
1F9D1-200D-1F3EB|teacher|teacher
1F468-200D-1F3EB|male-teacher|man teacher
1F469-200D-1F3EB|female-teacher|woman teacher
1F9D1-200D-2696-FE0F|judge|judge
1F468-200D-2696-FE0F|male-judge|man judge
1F469-200D-2696-FE0F|female-judge|woman judge
1F9D1-200D-1F33E|farmer|farmer
1F468-200D-1F33E|male-farmer|man farmer
1F469-200D-1F33E|female-farmer|woman farmer
1F9D1-200D-1F373|cook|cook
1F468-200D-1F373|male-cook|man cook
1F469-200D-1F373|female-cook|woman cook
1F9D1-200D-1F527|mechanic|mechanic
1F468-200D-1F527|male-mechanic|man mechanic
1F469-200D-1F527|female-mechanic|woman mechanic
1F9D1-200D-1F3ED|factory_worker|factory worker
1F468-200D-1F3ED|male-factory-worker|man factory worker
1F469-200D-1F3ED|female-factory-worker|woman factory worker
1F9D1-200D-1F4BC|office_worker|office worker
1F468-200D-1F4BC|male-office-worker|man office worker
1F469-200D-1F4BC|female-office-worker|woman office worker
1F9D1-200D-1F52C|scientist|scientist
1F468-200D-1F52C|male-scientist|man scientist
1F469-200D-1F52C|female-scientist|woman scientist
1F9D1-200D-1F4BB|technologist|technologist
1F468-200D-1F4BB|male-technologist|man technologist
1F469-200D-1F4BB|female-technologist|woman technologist
1F9D1-200D-1F3A4|singer|singer
1F468-200D-1F3A4|male-singer|man singer
1F469-200D-1F3A4|female-singer|woman singer
1F9D1-200D-1F3A8|artist|artist
1F468-200D-1F3A8|male-artist|man artist
1F469-200D-1F3A8|female-artist|woman artist
1F9D1-200D-2708-FE0F|pilot|pilot
1F468-200D-2708-FE0F|male-pilot|man pilot
1F469-200D-2708-FE0F|female-pilot|woman pilot
1F9D1-200D-1F680|astronaut|astronaut
1F468-200D-1F680|male-astronaut|man astronaut
1F469-200D-1F680|female-astronaut|woman astronaut
1F9D1-200D-1F692|firefighter|firefighter
1F468-200D-1F692|male-firefighter|man firefighter
1F469-200D-1F692|female-firefighter|woman firefighter
1F46E-200D-2642-FE0F|male-police-officer|man police officer
1F46E-200D-2640-FE0F|female-police-officer|woman police officer
1F575-FE0F-200D-2642-FE0F|male-detective|man detective
1F575-FE0F-200D-2640-FE0F|female-detective|woman detective
1F482-200D-2642-FE0F|male-guard|man guard
1F482-200D-2640-FE0F|female-guard|woman guard
1F977|ninja|ninja
1F477-200D-2642-FE0F|male-construction-worker|man construction worker
1F477-200D-2640-FE0F|female-construction-worker|woman construction worker
1FAC5|person_with_crown|person with crown
1F934|prince|prince
1F478|princess|princess
1F473-200D-2642-FE0F|man-wearing-turban|man wearing turban
1F473-200D-2640-FE0F|woman-wearing-turban|woman wearing turban
1F472|man_with_gua_pi_mao|man with gua pi mao
1F9D5|person_with_headscarf|person with headscarf
1F935|person_in_tuxedo|man in tuxedo
1F935-200D-2642-FE0F|man_in_tuxedo|man in tuxedo
1F935-200D-2640-FE0F|woman_in_tuxedo|woman in tuxedo
1F470|bride_with_veil|bride with veil
1F470-200D-2642-FE0F|man_with_veil|man with veil
1F470-200D-2640-FE0F|woman_with_veil|woman with veil
1F930|pregnant_woman|pregnant woman
1FAC3|pregnant_man|pregnant man
1FAC4|pregnant_person|pregnant person
1F931|breast-feeding|breast-feeding
1F469-200D-1F37C|woman_feeding_baby|woman feeding baby
1F468-200D-1F37C|man_feeding_baby|man feeding baby
1F9D1-200D-1F37C|person_feeding_baby|person feeding baby
1F47C|angel|baby angel
1F385|santa|father christmas
1F936|mrs_claus mother_christmas|mother christmas
1F9D1-200D-1F384|mx_claus|mx claus
1F9B8|superhero|superhero
1F9B8-200D-2642-FE0F|male_superhero|man superhero
1F9B8-200D-2640-FE0F|female_superhero|woman superhero
1F9B9|supervillain|supervillain
1F9B9-200D-2642-FE0F|male_supervillain|man supervillain
1F9B9-200D-2640-FE0F|female_supervillain|woman supervillain
1F9D9-200D-2642-FE0F|male_mage|man mage
1F9D9-200D-2640-FE0F|female_mage|woman mage
1F9DA-200D-2642-FE0F|male_fairy|man fairy
1F9DA-200D-2640-FE0F|female_fairy|woman fairy
1F9DB-200D-2642-FE0F|male_vampire|man vampire
1F9DB-200D-2640-FE0F|female_vampire|woman vampire
1F9DC-200D-2642-FE0F|merman|merman
1F9DC-200D-2640-FE0F|mermaid|mermaid
1F9DD-200D-2642-FE0F|male_elf|man elf
1F9DD-200D-2640-FE0F|female_elf|woman elf
1F9DE-200D-2642-FE0F|male_genie|man genie
1F9DE-200D-2640-FE0F|female_genie|woman genie
1F9DF-200D-2642-FE0F|male_zombie|man zombie
1F9DF-200D-2640-FE0F|female_zombie|woman zombie
1F9CC|troll|troll
1F486-200D-2642-FE0F|man-getting-massage|man getting massage
1F486-200D-2640-FE0F|woman-getting-massage|woman getting massage
1F487-200D-2642-FE0F|man-getting-haircut|man getting haircut
1F487-200D-2640-FE0F|woman-getting-haircut|woman getting haircut
1F6B6-200D-2642-FE0F|man-walking|man walking
1F6B6-200D-2640-FE0F|woman-walking|woman walking
1F9CD|standing_person|standing person
1F9CD-200D-2642-FE0F|man_standing|man standing
1F9CD-200D-2640-FE0F|woman_standing|woman standing
1F9CE|kneeling_person|kneeling person
1F9CE-200D-2642-FE0F|man_kneeling|man kneeling
1F9CE-200D-2640-FE0F|woman_kneeling|woman kneeling
1F9D1-200D-1F9AF|person_with_probing_cane|person with white cane
1F468-200D-1F9AF|man_with_probing_cane|man with white cane
1F469-200D-1F9AF|woman_with_probing_cane|woman with white cane
1F9D1-200D-1F9BC|person_in_motorized_wheelchair|person in motorized wheelchair
1F468-200D-1F9BC|man_in_motorized_wheelchair|man in motorized wheelchair
1F469-200D-1F9BC|woman_in_motorized_wheelchair|woman in motorized wheelchair
1F9D1-200D-1F9BD|person_in_manual_wheelchair|person in manual wheelchair
1F468-200D-1F9BD|man_in_manual_wheelchair|man in manual wheelchair
1F469-200D-1F9BD|woman_in_manual_wheelchair|woman in manual wheelchair
1F3C3-200D-2642-FE0F|man-running|man running
1F3C3-200D-2640-FE0F|woman-running|woman running
1F483|dancer|dancer
1F57A|man_dancing|man dancing
1F574-FE0F|man_in_business_suit_levitating|person in suit levitating
1F46F-200D-2642-FE0F|men-with-bunny-ears-partying man-with-bunny-ears-partying|men with bunny ears
1F46F-200D-2640-FE0F|women-with-bunny-ears-partying woman-with-bunny-ears-partying|women with bunny ears
1F9D6-200D-2642-FE0F|man_in_steamy_room|man in steamy room
1F9D6-200D-2640-FE0F|woman_in_steamy_room|woman in steamy room
1F9D7-200D-2642-FE0F|man_climbing|man climbing
1F9D7-200D-2640-FE0F|woman_climbing|woman climbing
1F93A|fencer|fencer
1F3C7|horse_racing|horse racing
26F7-FE0F|skier|skier
1F3C2|snowboarder|snowboarder
1F3CC-FE0F-200D-2642-FE0F|man-golfing|man golfing
1F3CC-FE0F-200D-2640-FE0F|woman-golfing|woman golfing
1F3C4-200D-2642-FE0F|man-surfing|man surfing
1F3C4-200D-2640-FE0F|woman-surfing|woman surfing
1F6A3-200D-2642-FE0F|man-rowing-boat|man rowing boat
1F6A3-200D-2640-FE0F|woman-rowing-boat|woman rowing boat
1F3CA-200D-2642-FE0F|man-swimming|man swimming
1F3CA-200D-2640-FE0F|woman-swimming|woman swimming
26F9-FE0F-200D-2642-FE0F|man-bouncing-ball|man bouncing ball
26F9-FE0F-200D-2640-FE0F|woman-bouncing-ball|woman bouncing ball
1F3CB-FE0F-200D-2642-FE0F|man-lifting-weights|man lifting weights
1F3CB-FE0F-200D-2640-FE0F|woman-lifting-weights|woman lifting weights
1F6B4-200D-2642-FE0F|man-biking|man biking
1F6B4-200D-2640-FE0F|woman-biking|woman biking
1F6B5-200D-2642-FE0F|man-mountain-biking|man mountain biking
1F6B5-200D-2640-FE0F|woman-mountain-biking|woman mountain biking
1F938|person_doing_cartwheel|person doing cartwheel
1F938-200D-2642-FE0F|man-cartwheeling|man cartwheeling
1F938-200D-2640-FE0F|woman-cartwheeling|woman cartwheeling
1F93C|wrestlers|wrestlers
1F93C-200D-2642-FE0F|man-wrestling|men wrestling
1F93C-200D-2640-FE0F|woman-wrestling|women wrestling
1F93D|water_polo|water polo
1F93D-200D-2642-FE0F|man-playing-water-polo|man playing water polo
1F93D-200D-2640-FE0F|woman-playing-water-polo|woman playing water polo
1F93E|handball|handball
1F93E-200D-2642-FE0F|man-playing-handball|man playing handball
1F93E-200D-2640-FE0F|woman-playing-handball|woman playing handball
1F939|juggling|juggling
1F939-200D-2642-FE0F|man-juggling|man juggling
1F939-200D-2640-FE0F|woman-juggling|woman juggling
1F9D8-200D-2642-FE0F|man_in_lotus_position|man in lotus position
1F9D8-200D-2640-FE0F|woman_in_lotus_position|woman in lotus position
1F6C0|bath|bath
1F6CC|sleeping_accommodation|sleeping accommodation
1F9D1-200D-1F91D-200D-1F9D1|people_holding_hands|people holding hands
1F46D|two_women_holding_hands women_holding_hands|two women holding hands
1F46B|man_and_woman_holding_hands woman_and_man_holding_hands couple|man and woman holding hands
1F46C|two_men_holding_hands men_holding_hands|two men holding hands
1F48F|couplekiss|kiss
1F469-200D-2764-FE0F-200D-1F48B-200D-1F468|woman-kiss-man|kiss: woman, man
1F468-200D-2764-FE0F-200D-1F48B-200D-1F468|man-kiss-man|kiss: man, man
1F469-200D-2764-FE0F-200D-1F48B-200D-1F469|woman-kiss-woman|kiss: woman, woman
1F491|couple_with_heart|couple with heart
1F469-200D-2764-FE0F-200D-1F468|woman-heart-man|couple with heart: woman, man
1F468-200D-2764-FE0F-200D-1F468|man-heart-man|couple with heart: man, man
1F469-200D-2764-FE0F-200D-1F469|woman-heart-woman|couple with heart: woman, woman
1F468-200D-1F469-200D-1F466|man-woman-boy|family: man, woman, boy
1F468-200D-1F469-200D-1F467|man-woman-girl|family: man, woman, girl
1F468-200D-1F469-200D-1F467-200D-1F466|man-woman-girl-boy|family: man, woman, girl, boy
1F468-200D-1F469-200D-1F466-200D-1F466|man-woman-boy-boy|family: man, woman, boy, boy
1F468-200D-1F469-200D-1F467-200D-1F467|man-woman-girl-girl|family: man, woman, girl, girl
1F468-200D-1F468-200D-1F466|man-man-boy|family: man, man, boy
1F468-200D-1F468-200D-1F467|man-man-girl|family: man, man, girl
1F468-200D-1F468-200D-1F467-200D-1F466|man-man-girl-boy|family: man, man, girl, boy
1F468-200D-1F468-200D-1F466-200D-1F466|man-man-boy-boy|family: man, man, boy, boy
1F468-200D-1F468-200D-1F467-200D-1F467|man-man-girl-girl|family: man, man, girl, girl
1F469-200D-1F469-200D-1F466|woman-woman-boy|family: woman, woman, boy
1F469-200D-1F469-200D-1F467|woman-woman-girl|family: woman, woman, girl
1F469-200D-1F469-200D-1F467-200D-1F466|woman-woman-girl-boy|family: woman, woman, girl, boy
1F469-200D-1F469-200D-1F466-200D-1F466|woman-woman-boy-boy|family: woman, woman, boy, boy
1F469-200D-1F469-200D-1F467-200D-1F467|woman-woman-girl-girl|family: woman, woman, girl, girl
1F468-200D-1F466|man-boy|family: man, boy
1F468-200D-1F466-200D-1F466|man-boy-boy|family: man, boy, boy
1F468-200D-1F467|man-girl|family: man, girl
1F468-200D-1F467-200D-1F466|man-girl-boy|family: man, girl, boy
1F468-200D-1F467-200D-1F467|man-girl-girl|family: man, girl, girl
1F469-200D-1F466|woman-boy|family: woman, boy
1F469-200D-1F466-200D-1F466|woman-boy-boy|family: woman, boy, boy
1F469-200D-1F467|woman-girl|family: woman, girl
1F469-200D-1F467-200D-1F466|woman-girl-boy|family: woman, girl, boy
1F469-200D-1F467-200D-1F467|woman-girl-girl|family: woman, girl, girl
1F5E3-FE0F|speaking_head_in_silhouette|speaking head
1F464|bust_in_silhouette|bust in silhouette
1F465|busts_in_silhouette|busts in silhouette
1FAC2|people_hugging|people hugging
1F463|footprints|footprints
# Animals & Nature
1F435|monkey_face|monkey face
1F412|monkey|monkey
1F98D|gorilla|gorilla
1F9A7|orangutan|orangutan
1F436|dog|dog face
1F415|dog2|dog
1F9AE|guide_dog|guide dog
1F415-200D-1F9BA|service_dog|service dog
1F429|poodle|poodle
1F43A|wolf|wolf face
1F98A|fox_face|fox face
1F99D|raccoon|raccoon
1F431|cat|cat face
1F408|cat2|cat
1F408-200D-2B1B|black_cat|black cat
1F981|lion_face|lion face
1F42F|tiger|tiger face
1F405|tiger2|tiger
1F406|leopard|leopard
1F434|horse|horse face
1FACE|moose|moose
1FACF|donkey|donkey
1F40E|racehorse|horse
1F984|unicorn_face|unicorn face
1F993|zebra_face|zebra face
1F98C|deer|deer
1F9AC|bison|bison
1F42E|cow|cow face
1F402|ox|ox
1F403|water_buffalo|water buffalo
1F404|cow2|cow
1F437|pig|pig face
1F416|pig2|pig
1F417|boar|boar
1F43D|pig_nose|pig nose
1F40F|ram|ram
1F411|sheep|sheep
1F410|goat|goat
1F42A|dromedary_camel|dromedary camel
1F42B|camel|bactrian camel
1F999|llama|llama
1F992|giraffe_face|giraffe face
1F418|elephant|elephant
1F9A3|mammoth|mammoth
1F98F|rhinoceros|rhinoceros
1F99B|hippopotamus|hippopotamus
1F42D|mouse|mouse face
1F401|mouse2|mouse
1F400|rat|rat
1F439|hamster|hamster face
1F430|rabbit|rabbit face
1F407|rabbit2|rabbit
1F43F-FE0F|chipmunk|chipmunk
1F9AB|beaver|beaver
1F994|hedgehog|hedgehog
1F987|bat|bat
1F43B|bear|bear face
1F43B-200D-2744-FE0F|polar_bear|polar bear
1F428|koala|koala
1F43C|panda_face|panda face
1F9A5|sloth|sloth
1F9A6|otter|otter
1F9A8|skunk|skunk
1F998|kangaroo|kangaroo
1F9A1|badger|badger
1F43E|feet paw_prints|paw prints
1F983|turkey|turkey
1F414|chicken|chicken
1F413|rooster|rooster
1F423|hatching_chick|hatching chick
1F424|baby_chick|baby chick
1F425|hatched_chick|front-facing baby chick
1F426|bird|bird
1F427|penguin|penguin
1F54A-FE0F|dove_of_peace|dove
1F985|eagle|eagle
1F986|duck|duck
1F9A2|swan|swan
1F989|owl|owl
1F9A4|dodo|dodo
1FAB6|feather|feather
1F9A9|flamingo|flamingo
1F99A|peacock|peacock
1F99C|parrot|parrot
1FABD|wing|wing
1F426-200D-2B1B|black_bird|black bird
1FABF|goose|goose
1F438|frog|frog face
1F40A|crocodile|crocodile
1F422|turtle|turtle
1F98E|lizard|lizard
1F40D|snake|snake
1F432|dragon_face|dragon face
1F409|dragon|dragon
1F995|sauropod|sauropod
1F996|t-rex|t-rex
1F433|whale|spouting whale
1F40B|whale2|whale
1F42C|dolphin flipper|dolphin
1F9AD|seal|seal
1F41F|fish|fish
1F420|tropical_fish|tropical fish
1F421|blowfish|blowfish
1F988|shark|shark
1F419|octopus|octopus
1F41A|shell|spiral shell
1FAB8|coral|coral
1FABC|jellyfish|jellyfish
1F980|crab|crab
1F99E|lobster|lobster
1F990|shrimp|shrimp
1F991|squid|squid
1F9AA|oyster|oyster
1F40C|snail|snail
1F98B|butterfly|butterfly
1F41B|bug|bug
1F41C|ant|ant
1F41D|bee honeybee|honeybee
1FAB2|beetle|beetle
1F41E|ladybug lady_beetle|lady beetle
1F997|cricket|cricket
1FAB3|cockroach|cockroach
1F577-FE0F|spider|spider
1F578-FE0F|spider_web|spider web
1F982|scorpion|scorpion
1F99F|mosquito|mosquito
1FAB0|fly|fly
1FAB1|worm|worm
1F9A0|microbe|microbe
1F490|bouquet|bouquet
1F338|cherry_blossom|cherry blossom
1F4AE|white_flower|white flower
1FAB7|lotus|lotus
1F3F5-FE0F|rosette|rosette
1F339|rose|rose
1F940|wilted_flower|wilted flower
1F33A|hibiscus|hibiscus
1F33B|sunflower|sunflower
1F33C|blossom|blossom
1F337|tulip|tulip
1FABB|hyacinth|hyacinth
1F331|seedling|seedling
1FAB4|potted_plant|potted plant
1F332|evergreen_tree|evergreen tree
1F333|deciduous_tree|deciduous tree
1F334|palm_tree|palm tree
1F335|cactus|cactus
1F33E|ear_of_rice|ear of rice
1F33F|herb|herb
2618-FE0F|shamrock|shamrock
1F340|four_leaf_clover|four leaf clover
1F341|maple_leaf|maple leaf
1F342|fallen_leaf|fallen leaf
1F343|leaves|leaf fluttering in wind
1FAB9|empty_nest|empty nest
1FABA|nest_with_eggs|nest with eggs
1F344|mushroom|mushroom
# Food & Drink
1F347|grapes|grapes
1F348|melon|melon
1F349|watermelon|watermelon
1F34A|tangerine|tangerine
1F34B|lemon|lemon
1F34C|banana|banana
1F34D|pineapple|pineapple
1F96D|mango|mango
1F34E|apple|red apple
1F34F|green_apple|green apple
1F350|pear|pear
1F351|peach|peach
1F352|cherries|cherries
1F353|strawberry|strawberry
1FAD0|blueberries|blueberries
1F95D|kiwifruit|kiwifruit
1F345|tomato|tomato
1FAD2|olive|olive
1F965|coconut|coconut
1F951|avocado|avocado
1F346|eggplant|aubergine
1F954|potato|potato
1F955|carrot|carrot
1F33D|corn|ear of maize
1F336-FE0F|hot_pepper|hot pepper
1FAD1|bell_pepper|bell pepper
1F952|cucumber|cucumber
1F96C|leafy_green|leafy green
1F966|broccoli|broccoli
1F9C4|garlic|garlic
1F9C5|onion|onion
1F95C|peanuts|peanuts
1FAD8|beans|beans
1F330|chestnut|chestnut
1FADA|ginger_root|ginger root
1FADB|pea_pod|pea pod
1F35E|bread|bread
1F950|croissant|croissant
1F956|baguette_bread|baguette bread
1FAD3|flatbread|flatbread
1F968|pretzel|pretzel
1F96F|bagel|bagel
1F95E|pancakes|pancakes
1F9C7|waffle|waffle
1F9C0|cheese_wedge|cheese wedge
1F356|meat_on_bone|meat on bone
1F357|poultry_leg|poultry leg
1F969|cut_of_meat|cut of meat
1F953|bacon|bacon
1F354|hamburger|hamburger
1F35F|fries|french fries
1F355|pizza|slice of pizza
1F32D|hotdog|hot dog
1F96A|sandwich|sandwich
1F32E|taco|taco
1F32F|burrito|burrito
1FAD4|tamale|tamale
1F959|stuffed_flatbread|stuffed flatbread
1F9C6|falafel|falafel
1F95A|egg|egg
1F373|fried_egg cooking|cooking
1F958|shallow_pan_of_food|shallow pan of food
1F372|stew|pot of food
1FAD5|fondue|fondue
1F963|bowl_with_spoon|bowl with spoon
1F957|green_salad|green salad
1F37F|popcorn|popcorn
1F9C8|butter|butter
1F9C2|salt|salt shaker
1F96B|canned_food|canned food
1F371|bento|bento box
1F358|rice_cracker|rice cracker
1F359|rice_ball|rice ball
1F35A|rice|cooked rice
1F35B|curry|curry and rice
1F35C|ramen|steaming bowl
1F35D|spaghetti|spaghetti
1F360|sweet_potato|roasted sweet potato
1F362|oden|oden
1F363|sushi|sushi
1F364|fried_shrimp|fried shrimp
1F365|fish_cake|fish cake with swirl design
1F96E|moon_cake|moon cake
1F361|dango|dango
1F95F|dumpling|dumpling
1F960|fortune_cookie|fortune cookie
1F961|takeout_box|takeout box
1F366|icecream|soft ice cream
1F367|shaved_ice|shaved ice
1F368|ice_cream|ice cream
1F369|doughnut|doughnut
1F36A|cookie|cookie
1F382|birthday|birthday cake
1F370|cake|shortcake
1F9C1|cupcake|cupcake
1F967|pie|pie
1F36B|chocolate_bar|chocolate bar
1F36C|candy|candy
1F36D|lollipop|lollipop
1F36E|custard|custard
1F36F|honey_pot|honey pot
1F37C|baby_bottle|baby bottle
1F95B|glass_of_milk|glass of milk
2615|coffee|hot beverage
1FAD6|teapot|teapot
1F375|tea|teacup without handle
1F376|sake|sake bottle and cup
1F37E|champagne|bottle with popping cork
1F377|wine_glass|wine glass
1F378|cocktail|cocktail glass
1F379|tropical_drink|tropical drink
1F37A|beer|beer mug
1F37B|beers|clinking beer mugs
1F942|clinking_glasses|clinking glasses
1F943|tumbler_glass|tumbler glass
1FAD7|pouring_liquid|pouring liquid
1F964|cup_with_straw|cup with straw
1F9CB|bubble_tea|bubble tea
1F9C3|beverage_box|beverage box
1F9C9|mate_drink|mate drink
1F9CA|ice_cube|ice cube
1F962|chopsticks|chopsticks
1F37D-FE0F|knife_fork_plate|fork and knife with plate
1F374|fork_and_knife|fork and knife
1F944|spoon|spoon
1F52A|hocho knife|hocho
1FAD9|jar|jar
1F3FA|amphora|amphora
# Travel & Places
1F30D|earth_africa|earth globe europe-africa
1F30E|earth_americas|earth globe americas
1F30F|earth_asia|earth globe asia-australia
1F310|globe_with_meridians|globe with meridians
1F5FA-FE0F|world_map|world map
1F5FE|japan|silhouette of japan
1F9ED|compass|compass
1F3D4-FE0F|snow_capped_mountain|snow-capped mountain
26F0-FE0F|mountain|mountain
1F30B|volcano|volcano
1F5FB|mount_fuji|mount fuji
1F3D5-FE0F|camping|camping
1F3D6-FE0F|beach_with_umbrella|beach with umbrella
1F3DC-FE0F|desert|desert
1F3DD-FE0F|desert_island|desert island
1F3DE-FE0F|national_park|national park
1F3DF-FE0F|stadium|stadium
1F3DB-FE0F|classical_building|classical building
1F3D7-FE0F|building_construction|building construction
1F9F1|bricks|brick
1FAA8|rock|rock
1FAB5|wood|wood
1F6D6|hut|hut
1F3D8-FE0F|house_buildings|houses
1F3DA-FE0F|derelict_house_building|derelict house
1F3E0|house home|house building
1F3E1|house_with_garden home|house with garden
1F3E2|office|office building
1F3E3|post_office|japanese post office
1F3E4|european_post_office|european post office
1F3E5|hospital|hospital
1F3E6|bank|bank
1F3E8|hotel|hotel
1F3E9|love_hotel|love hotel
1F3EA|convenience_store|convenience store
1F3EB|school|school
1F3EC|department_store|department store
1F3ED|factory|factory
1F3EF|japanese_castle|japanese castle
1F3F0|european_castle|european castle
1F492|wedding|wedding
1F5FC|tokyo_tower|tokyo tower
1F5FD|statue_of_liberty|statue of liberty
26EA|church|church
1F54C|mosque|mosque
1F6D5|hindu_temple|hindu temple
1F54D|synagogue|synagogue
26E9-FE0F|shinto_shrine|shinto shrine
1F54B|kaaba|kaaba
26F2|fountain|fountain
26FA|tent|tent
1F301|foggy|foggy
1F303|night_with_stars|night with stars
1F3D9-FE0F|cityscape|cityscape
1F304|sunrise_over_mountains|sunrise over mountains
1F305|sunrise|sunrise
1F306|city_sunset|cityscape at dusk
1F307|city_sunrise|sunset over buildings
1F309|bridge_at_night|bridge at night
2668-FE0F|hotsprings|hot springs
1F3A0|carousel_horse|carousel horse
1F6DD|playground_slide|playground slide
1F3A1|ferris_wheel|ferris wheel
1F3A2|roller_coaster|roller coaster
1F488|barber|barber pole
1F3AA|circus_tent|circus tent
1F682|steam_locomotive|steam locomotive
1F683|railway_car|railway car
1F684|bullettrain_side|high-speed train
1F685|bullettrain_front|high-speed train with bullet nose
1F686|train2|train
1F687|metro|metro
1F688|light_rail|light rail
1F689|station|station
1F68A|tram|tram
1F69D|monorail|monorail
1F69E|mountain_railway|mountain railway
1F68B|train|tram car
1F68C|bus|bus
1F68D|oncoming_bus|oncoming bus
1F68E|trolleybus|trolleybus
1F690|minibus|minibus
1F691|ambulance|ambulance
1F692|fire_engine|fire engine
1F693|police_car|police car
1F694|oncoming_police_car|oncoming police car
1F695|taxi|taxi
1F696|oncoming_taxi|oncoming taxi
1F697|car red_car|automobile
1F698|oncoming_automobile|oncoming automobile
1F699|blue_car|recreational vehicle
1F6FB|pickup_truck|pickup truck
1F69A|truck|delivery truck
1F69B|articulated_lorry|articulated lorry
1F69C|tractor|tractor
1F3CE-FE0F|racing_car|racing car
1F3CD-FE0F|racing_motorcycle|motorcycle
1F6F5|motor_scooter|motor scooter
1F9BD|manual_wheelchair|manual wheelchair
1F9BC|motorized_wheelchair|motorized wheelchair
1F6FA|auto_rickshaw|auto rickshaw
1F6B2|bike|bicycle
1F6F4|scooter|scooter
1F6F9|skateboard|skateboard
1F6FC|roller_skate|roller skate
1F68F|busstop|bus stop
1F6E3-FE0F|motorway|motorway
1F6E4-FE0F|railway_track|railway track
1F6E2-FE0F|oil_drum|oil drum
26FD|fuelpump|fuel pump
1F6DE|wheel|wheel
1F6A8|rotating_light|police cars revolving light
1F6A5|traffic_light|horizontal traffic light
1F6A6|vertical_traffic_light|vertical traffic light
1F6D1|octagonal_sign|octagonal sign
1F6A7|construction|construction sign
2693|anchor|anchor
1F6DF|ring_buoy|ring buoy
26F5|boat sailboat|sailboat
1F6F6|canoe|canoe
1F6A4|speedboat|speedboat
1F6F3-FE0F|passenger_ship|passenger ship
26F4-FE0F|ferry|ferry
1F6E5-FE0F|motor_boat|motor boat
1F6A2|ship|ship
2708-FE0F|airplane|airplane
1F6E9-FE0F|small_airplane|small airplane
1F6EB|airplane_departure|airplane departure
1F6EC|airplane_arriving|airplane arriving
1FA82|parachute|parachute
1F4BA|seat|seat
1F681|helicopter|helicopter
1F69F|suspension_railway|suspension railway
1F6A0|mountain_cableway|mountain cableway
1F6A1|aerial_tramway|aerial tramway
1F6F0-FE0F|satellite|satellite
1F680|rocket|rocket
1F6F8|flying_saucer|flying saucer
1F6CE-FE0F|bellhop_bell|bellhop bell
1F9F3|luggage|luggage
231B|hourglass|hourglass
23F3|hourglass_flowing_sand|hourglass with flowing sand
231A|watch|watch
23F0|alarm_clock|alarm clock
23F1-FE0F|stopwatch|stopwatch
23F2-FE0F|timer_clock|timer clock
1F570-FE0F|mantelpiece_clock|mantelpiece clock
1F55B|clock12|clock face twelve oclock
1F567|clock1230|clock face twelve-thirty
1F550|clock1|clock face one oclock
1F55C|clock130|clock face one-thirty
1F551|clock2|clock face two oclock
1F55D|clock230|clock face two-thirty
1F552|clock3|clock face three oclock
1F55E|clock330|clock face three-thirty
1F553|clock4|clock face four oclock
1F55F|clock430|clock face four-thirty
1F554|clock5|clock face five oclock
1F560|clock530|clock face five-thirty
1F555|clock6|clock face six oclock
1F561|clock630|clock face six-thirty
1F556|clock7|clock face seven oclock
1F562|clock730|clock face seven-thirty
1F557|clock8|clock face eight oclock
1F563|clock830|clock face eight-thirty
1F558|clock9|clock face nine oclock
1F564|clock930|clock face nine-thirty
1F559|clock10|clock face ten oclock
1F565|clock1030|clock face ten-thirty
1F55A|clock11|clock face eleven oclock
1F566|clock1130|clock face eleven-thirty
1F311|new_moon|new moon symbol
1F312|waxing_crescent_moon|waxing crescent moon symbol
1F313|first_quarter_moon|first quarter moon symbol
1F314|moon waxing_gibbous_moon|waxing gibbous moon symbol
1F315|full_moon|full moon symbol
1F316|waning_gibbous_moon|waning gibbous moon symbol
1F317|last_quarter_moon|last quarter moon symbol
1F318|waning_crescent_moon|waning crescent moon symbol
1F319|crescent_moon|crescent moon
1F31A|new_moon_with_face|new moon with face
1F31B|first_quarter_moon_with_face|first quarter moon with face
1F31C|last_quarter_moon_with_face|last quarter moon with face
1F321-FE0F|thermometer|thermometer
2600-FE0F|sunny|black sun with rays
1F31D|full_moon_with_face|full moon with face
1F31E|sun_with_face|sun with face
1FA90|ringed_planet|ringed planet
2B50|star|white medium star
1F31F|star2|glowing star
1F320|stars|shooting star
1F30C|milky_way|milky way
2601-FE0F|cloud|cloud
26C5|partly_sunny|sun behind cloud
26C8-FE0F|thunder_cloud_and_rain|cloud with lightning and rain
1F324-FE0F|mostly_sunny sun_small_cloud|sun behind small cloud
1F325-FE0F|barely_sunny sun_behind_cloud|sun behind large cloud
1F326-FE0F|partly_sunny_rain sun_behind_rain_cloud|sun behind rain cloud
1F327-FE0F|rain_cloud|cloud with rain
1F328-FE0F|snow_cloud|cloud with snow
1F329-FE0F|lightning lightning_cloud|cloud with lightning
1F32A-FE0F|tornado tornado_cloud|tornado
1F32B-FE0F|fog|fog
1F32C-FE0F|wind_blowing_face|wind face
1F300|cyclone|cyclone
1F308|rainbow|rainbow
1F302|closed_umbrella|closed umbrella
2602-FE0F|umbrella|umbrella
2614|umbrella_with_rain_drops|umbrella with rain drops
26F1-FE0F|umbrella_on_ground|umbrella on ground
26A1|zap|high voltage sign
2744-FE0F|snowflake|snowflake
2603-FE0F|snowman|snowman
26C4|snowman_without_snow|snowman without snow
2604-FE0F|comet|comet
1F525|fire|fire
1F4A7|droplet|droplet
1F30A|ocean|water wave
# Activities
1F383|jack_o_lantern|jack-o-lantern
1F384|christmas_tree|christmas tree
1F386|fireworks|fireworks
1F387|sparkler|firework sparkler
1F9E8|firecracker|firecracker
2728|sparkles|sparkles
1F388|balloon|balloon
1F389|tada|party popper
1F38A|confetti_ball|confetti ball
1F38B|tanabata_tree|tanabata tree
1F38D|bamboo|pine decoration
1F38E|dolls|japanese dolls
1F38F|flags|carp streamer
1F390|wind_chime|wind chime
1F391|rice_scene|moon viewing ceremony
1F9E7|red_envelope|red gift envelope
1F380|ribbon|ribbon
1F381|gift|wrapped present
1F397-FE0F|reminder_ribbon|reminder ribbon
1F39F-FE0F|admission_tickets|admission tickets
1F3AB|ticket|ticket
1F396-FE0F|medal|military medal
1F3C6|trophy|trophy
1F3C5|sports_medal|sports medal
1F947|first_place_medal|first place medal
1F948|second_place_medal|second place medal
1F949|third_place_medal|third place medal
26BD|soccer|soccer ball
26BE|baseball|baseball
1F94E|softball|softball
1F3C0|basketball|basketball and hoop
1F3D0|volleyball|volleyball
1F3C8|football|american football
1F3C9|rugby_football|rugby football
1F3BE|tennis|tennis racquet and ball
1F94F|flying_disc|flying disc
1F3B3|bowling|bowling
1F3CF|cricket_bat_and_ball|cricket bat and ball
1F3D1|field_hockey_stick_and_ball|field hockey stick and ball
1F3D2|ice_hockey_stick_and_puck|ice hockey stick and puck
1F94D|lacrosse|lacrosse stick and ball
1F3D3|table_tennis_paddle_and_ball|table tennis paddle and ball
1F3F8|badminton_racquet_and_shuttlecock|badminton racquet and shuttlecock
1F94A|boxing_glove|boxing glove
1F94B|martial_arts_uniform|martial arts uniform
1F945|goal_net|goal net
26F3|golf|flag in hole
26F8-FE0F|ice_skate|ice skate
1F3A3|fishing_pole_and_fish|fishing pole and fish
1F93F|diving_mask|diving mask
1F3BD|running_shirt_with_sash|running shirt with sash
1F3BF|ski|ski and ski boot
1F6F7|sled|sled
1F94C|curling_stone|curling stone
1F3AF|dart|direct hit
1FA80|yo-yo|yo-yo
1FA81|kite|kite
1F52B|gun|pistol
1F3B1|8ball|billiards
1F52E|crystal_ball|crystal ball
1FA84|magic_wand|magic wand
1F3AE|video_game|video game
1F579-FE0F|joystick|joystick
1F3B0|slot_machine|slot machine
1F3B2|game_die|game die
1F9E9|jigsaw|jigsaw puzzle piece
1F9F8|teddy_bear|teddy bear
1FA85|pinata|pinata
1FAA9|mirror_ball|mirror ball
1FA86|nesting_dolls|nesting dolls
2660-FE0F|spades|black spade suit
2665-FE0F|hearts|black heart suit
2666-FE0F|diamonds|black diamond suit
2663-FE0F|clubs|black club suit
265F-FE0F|chess_pawn|chess pawn
1F0CF|black_joker|playing card black joker
1F004|mahjong|mahjong tile red dragon
1F3B4|flower_playing_cards|flower playing cards
1F3AD|performing_arts|performing arts
1F5BC-FE0F|frame_with_picture|framed picture
1F3A8|art|artist palette
1F9F5|thread|spool of thread
1FAA1|sewing_needle|sewing needle
1F9F6|yarn|ball of yarn
1FAA2|knot|knot
# Objects
1F453|eyeglasses|eyeglasses
1F576-FE0F|dark_sunglasses|sunglasses
1F97D|goggles|goggles
1F97C|lab_coat|lab coat
1F9BA|safety_vest|safety vest
1F454|necktie|necktie
1F455|shirt tshirt|t-shirt
1F456|jeans|jeans
1F9E3|scarf|scarf
1F9E4|gloves|gloves
1F9E5|coat|coat
1F9E6|socks|socks
1F457|dress|dress
1F458|kimono|kimono
1F97B|sari|sari
1FA71|one-piece_swimsuit|one-piece swimsuit
1FA72|briefs|briefs
1FA73|shorts|shorts
1F459|bikini|bikini
1F45A|womans_clothes|womans clothes
1FAAD|folding_hand_fan|folding hand fan
1F45B|purse|purse
1F45C|handbag|handbag
1F45D|pouch|pouch
1F6CD-FE0F|shopping_bags|shopping bags
1F392|school_satchel|school satchel
1FA74|thong_sandal|thong sandal
1F45E|mans_shoe shoe|mans shoe
1F45F|athletic_shoe|athletic shoe
1F97E|hiking_boot|hiking boot
1F97F|womans_flat_shoe|flat shoe
1F460|high_heel|high-heeled shoe
1F461|sandal|womans sandal
1FA70|ballet_shoes|ballet shoes
1F462|boot|womans boots
1FAAE|hair_pick|hair pick
1F451|crown|crown
1F452|womans_hat|womans hat
1F3A9|tophat|top hat
1F393|mortar_board|graduation cap
1F9E2|billed_cap|billed cap
1FA96|military_helmet|military helmet
26D1-FE0F|helmet_with_white_cross|rescue worker’s helmet
1F4FF|prayer_beads|prayer beads
1F484|lipstick|lipstick
1F48D|ring|ring
1F48E|gem|gem stone
1F507|mute|speaker with cancellation stroke
1F508|speaker|speaker
1F509|sound|speaker with one sound wave
1F50A|loud_sound|speaker with three sound waves
1F4E2|loudspeaker|public address loudspeaker
1F4E3|mega|cheering megaphone
1F4EF|postal_horn|postal horn
1F514|bell|bell
1F515|no_bell|bell with cancellation stroke
1F3BC|musical_score|musical score
1F3B5|musical_note|musical note
1F3B6|notes|multiple musical notes
1F399-FE0F|studio_microphone|studio microphone
1F39A-FE0F|level_slider|level slider
1F39B-FE0F|control_knobs|control knobs
1F3A4|microphone|microphone
1F3A7|headphones|headphone
1F4FB|radio|radio
1F3B7|saxophone|saxophone
1FA97|accordion|accordion
1F3B8|guitar|guitar
1F3B9|musical_keyboard|musical keyboard
1F3BA|trumpet|trumpet
1F3BB|violin|violin
1FA95|banjo|banjo
1F941|drum_with_drumsticks|drum with drumsticks
1FA98|long_drum|long drum
1FA87|maracas|maracas
1FA88|flute|flute
1F4F1|iphone|mobile phone
1F4F2|calling|mobile phone with rightwards arrow at left
260E-FE0F|phone telephone|black telephone
1F4DE|telephone_receiver|telephone receiver
1F4DF|pager|pager
1F4E0|fax|fax machine
1F50B|battery|battery
1FAAB|low_battery|low battery
1F50C|electric_plug|electric plug
1F4BB|computer|personal computer
1F5A5-FE0F|desktop_computer|desktop computer
1F5A8-FE0F|printer|printer
2328-FE0F|keyboard|keyboard
1F5B1-FE0F|three_button_mouse|computer mouse
1F5B2-FE0F|trackball|trackball
1F4BD|minidisc|minidisc
1F4BE|floppy_disk|floppy disk
1F4BF|cd|optical disc
1F4C0|dvd|dvd
1F9EE|abacus|abacus
1F3A5|movie_camera|movie camera
1F39E-FE0F|film_frames|film frames
1F4FD-FE0F|film_projector|film projector
1F3AC|clapper|clapper board
1F4FA|tv|television
1F4F7|camera|camera
1F4F8|camera_with_flash|camera with flash
1F4F9|video_camera|video camera
1F4FC|vhs|videocassette
1F50D|mag|left-pointing magnifying glass
1F50E|mag_right|right-pointing magnifying glass
1F56F-FE0F|candle|candle
1F4A1|bulb|electric light bulb
1F526|flashlight|electric torch
1F3EE|izakaya_lantern lantern|izakaya lantern
1FA94|diya_lamp|diya lamp
1F4D4|notebook_with_decorative_cover|notebook with decorative cover
1F4D5|closed_book|closed book
1F4D6|book open_book|open book
1F4D7|green_book|green book
1F4D8|blue_book|blue book
1F4D9|orange_book|orange book
1F4DA|books|books
1F4D3|notebook|notebook
1F4D2|ledger|ledger
1F4C3|page_with_curl|page with curl
1F4DC|scroll|scroll
1F4C4|page_facing_up|page facing up
1F4F0|newspaper|newspaper
1F5DE-FE0F|rolled_up_newspaper|rolled-up newspaper
1F4D1|bookmark_tabs|bookmark tabs
1F516|bookmark|bookmark
1F3F7-FE0F|label|label
1F4B0|moneybag|money bag
1FA99|coin|coin
1F4B4|yen|banknote with yen sign
1F4B5|dollar|banknote with dollar sign
1F4B6|euro|banknote with euro sign
1F4B7|pound|banknote with pound sign
1F4B8|money_with_wings|money with wings
1F4B3|credit_card|credit card
1F9FE|receipt|receipt
1F4B9|chart|chart with upwards trend and yen sign
2709-FE0F|email envelope|envelope
1F4E7|e-mail|e-mail symbol
1F4E8|incoming_envelope|incoming envelope
1F4E9|envelope_with_arrow|envelope with downwards arrow above
1F4E4|outbox_tray|outbox tray
1F4E5|inbox_tray|inbox tray
1F4E6|package|package
1F4EB|mailbox|closed mailbox with raised flag
1F4EA|mailbox_closed|closed mailbox with lowered flag
1F4EC|mailbox_with_mail|open mailbox with raised flag
1F4ED|mailbox_with_no_mail|open mailbox with lowered flag
1F4EE|postbox|postbox
1F5F3-FE0F|ballot_box_with_ballot|ballot box with ballot
270F-FE0F|pencil2|pencil
2712-FE0F|black_nib|black nib
1F58B-FE0F|lower_left_fountain_pen|fountain pen
1F58A-FE0F|lower_left_ballpoint_pen|pen
1F58C-FE0F|lower_left_paintbrush|paintbrush
1F58D-FE0F|lower_left_crayon|crayon
1F4DD|memo pencil|memo
1F4BC|briefcase|briefcase
1F4C1|file_folder|file folder
1F4C2|open_file_folder|open file folder
1F5C2-FE0F|card_index_dividers|card index dividers
1F4C5|date|calendar
1F4C6|calendar|tear-off calendar
1F5D2-FE0F|spiral_note_pad|spiral notepad
1F5D3-FE0F|spiral_calendar_pad|spiral calendar
1F4C7|card_index|card index
1F4C8|chart_with_upwards_trend|chart with upwards trend
1F4C9|chart_with_downwards_trend|chart with downwards trend
1F4CA|bar_chart|bar chart
1F4CB|clipboard|clipboard
1F4CC|pushpin|pushpin
1F4CD|round_pushpin|round pushpin
1F4CE|paperclip|paperclip
1F587-FE0F|linked_paperclips|linked paperclips
1F4CF|straight_ruler|straight ruler
1F4D0|triangular_ruler|triangular ruler
2702-FE0F|scissors|black scissors
1F5C3-FE0F|card_file_box|card file box
1F5C4-FE0F|file_cabinet|file cabinet
1F5D1-FE0F|wastebasket|wastebasket
1F512|lock|lock
1F513|unlock|open lock
1F50F|lock_with_ink_pen|lock with ink pen
1F510|closed_lock_with_key|closed lock with key
1F511|key|key
1F5DD-FE0F|old_key|old key
1F528|hammer|hammer
1FA93|axe|axe
26CF-FE0F|pick|pick
2692-FE0F|hammer_and_pick|hammer and pick
1F6E0-FE0F|hammer_and_wrench|hammer and wrench
1F5E1-FE0F|dagger_knife|dagger
2694-FE0F|crossed_swords|crossed swords
1F4A3|bomb|bomb
1FA83|boomerang|boomerang
1F3F9|bow_and_arrow|bow and arrow
1F6E1-FE0F|shield|shield
1FA9A|carpentry_saw|carpentry saw
1F527|wrench|wrench
1FA9B|screwdriver|screwdriver
1F529|nut_and_bolt|nut and bolt
2699-FE0F|gear|gear
1F5DC-FE0F|compression|clamp
2696-FE0F|scales|balance scale
1F9AF|probing_cane|probing cane
1F517|link|link symbol
26D3-FE0F|chains|chains
1FA9D|hook|hook
1F9F0|toolbox|toolbox
1F9F2|magnet|magnet
1FA9C|ladder|ladder
2697-FE0F|alembic|alembic
1F9EA|test_tube|test tube
1F9EB|petri_dish|petri dish
1F9EC|dna|dna double helix
1F52C|microscope|microscope
1F52D|telescope|telescope
1F4E1|satellite_antenna|satellite antenna
1F489|syringe|syringe
1FA78|drop_of_blood|drop of blood
1F48A|pill|pill
1FA79|adhesive_bandage|adhesive bandage
1FA7C|crutch|crutch
1FA7A|stethoscope|stethoscope
1FA7B|x-ray|x-ray
1F6AA|door|door
1F6D7|elevator|elevator
1FA9E|mirror|mirror
1FA9F|window|window
1F6CF-FE0F|bed|bed
1F6CB-FE0F|couch_and_lamp|couch and lamp
1FA91|chair|chair
1F6BD|toilet|toilet
1FAA0|plunger|plunger
1F6BF|shower|shower
1F6C1|bathtub|bathtub
1FAA4|mouse_trap|mouse trap
1FA92|razor|razor
1F9F4|lotion_bottle|lotion bottle
1F9F7|safety_pin|safety pin
1F9F9|broom|broom
1F9FA|basket|basket
1F9FB|roll_of_paper|roll of paper
1FAA3|bucket|bucket
1F9FC|soap|bar of soap
1FAE7|bubbles|bubbles
1FAA5|toothbrush|toothbrush
1F9FD|sponge|sponge
1F9EF|fire_extinguisher|fire extinguisher
1F6D2|shopping_trolley|shopping trolley
1F6AC|smoking|smoking symbol
26B0-FE0F|coffin|coffin
1FAA6|headstone|headstone
26B1-FE0F|funeral_urn|funeral urn
1F9FF|nazar_amulet|nazar amulet
1FAAC|hamsa|hamsa
1F5FF|moyai|moyai
1FAA7|placard|placard
1FAAA|identification_card|identification card
# Symbols
1F3E7|atm|automated teller machine
1F6AE|put_litter_in_its_place|put litter in its place symbol
1F6B0|potable_water|potable water symbol
267F|wheelchair|wheelchair symbol
1F6B9|mens|mens symbol
1F6BA|womens|womens symbol
1F6BB|restroom|restroom
1F6BC|baby_symbol|baby symbol
1F6BE|wc|water closet
1F6C2|passport_control|passport control
1F6C3|customs|customs
1F6C4|baggage_claim|baggage claim
1F6C5|left_luggage|left luggage
26A0-FE0F|warning|warning sign
1F6B8|children_crossing|children crossing
26D4|no_entry|no entry
1F6AB|no_entry_sign|no entry sign
1F6B3|no_bicycles|no bicycles
1F6AD|no_smoking|no smoking symbol
1F6AF|do_not_litter|do not litter symbol
1F6B1|non-potable_water|non-potable water symbol
1F6B7|no_pedestrians|no pedestrians
1F4F5|no_mobile_phones|no mobile phones
1F51E|underage|no one under eighteen symbol
2622-FE0F|radioactive_sign|radioactive
2623-FE0F|biohazard_sign|biohazard
2B06-FE0F|arrow_up|upwards black arrow
2197-FE0F|arrow_upper_right|north east arrow
27A1-FE0F|arrow_right|black rightwards arrow
2198-FE0F|arrow_lower_right|south east arrow
2B07-FE0F|arrow_down|downwards black arrow
2199-FE0F|arrow_lower_left|south west arrow
2B05-FE0F|arrow_left|leftwards black arrow
2196-FE0F|arrow_upper_left|north west arrow
2195-FE0F|arrow_up_down|up down arrow
2194-FE0F|left_right_arrow|left right arrow
21A9-FE0F|leftwards_arrow_with_hook|leftwards arrow with hook
21AA-FE0F|arrow_right_hook|rightwards arrow with hook
2934-FE0F|arrow_heading_up|arrow pointing rightwards then curving upwards
2935-FE0F|arrow_heading_down|arrow pointing rightwards then curving downwards
1F503|arrows_clockwise|clockwise downwards and upwards open circle arrows
1F504|arrows_counterclockwise|anticlockwise downwards and upwards open circle arrows
1F519|back|back with leftwards arrow above
1F51A|end|end with leftwards arrow above
1F51B|on|on with exclamation mark with left right arrow above
1F51C|soon|soon with rightwards arrow above
1F51D|top|top with upwards arrow above
1F6D0|place_of_worship|place of worship
269B-FE0F|atom_symbol|atom symbol
1F549-FE0F|om_symbol|om
2721-FE0F|star_of_david|star of david
2638-FE0F|wheel_of_dharma|wheel of dharma
262F-FE0F|yin_yang|yin yang
271D-FE0F|latin_cross|latin cross
2626-FE0F|orthodox_cross|orthodox cross
262A-FE0F|star_and_crescent|star and crescent
262E-FE0F|peace_symbol|peace symbol
1F54E|menorah_with_nine_branches|menorah with nine branches
1F52F|six_pointed_star|six pointed star with middle dot
1FAAF|khanda|khanda
2648|aries|aries
2649|taurus|taurus
264A|gemini|gemini
264B|cancer|cancer
264C|leo|leo
264D|virgo|virgo
264E|libra|libra
264F|scorpius|scorpius
2650|sagittarius|sagittarius
2651|capricorn|capricorn
2652|aquarius|aquarius
2653|pisces|pisces
26CE|ophiuchus|ophiuchus
1F500|twisted_rightwards_arrows|twisted rightwards arrows
1F501|repeat|clockwise rightwards and leftwards open circle arrows
1F502|repeat_one|clockwise rightwards and leftwards open circle arrows with circled one overlay
25B6-FE0F|arrow_forward|black right-pointing triangle
23E9|fast_forward|black right-pointing double triangle
23ED-FE0F|black_right_pointing_double_triangle_with_vertical_bar|next track button
23EF-FE0F|black_right_pointing_triangle_with_double_vertical_bar|play or pause button
25C0-FE0F|arrow_backward|black left-pointing triangle
23EA|rewind|black left-pointing double triangle
23EE-FE0F|black_left_pointing_double_triangle_with_vertical_bar|last track button
1F53C|arrow_up_small|up-pointing small red triangle
23EB|arrow_double_up|black up-pointing double triangle
1F53D|arrow_down_small|down-pointing small red triangle
23EC|arrow_double_down|black down-pointing double triangle
23F8-FE0F|double_vertical_bar|pause button
23F9-FE0F|black_square_for_stop|stop button
23FA-FE0F|black_circle_for_record|record button
23CF-FE0F|eject|eject button
1F3A6|cinema|cinema
1F505|low_brightness|low brightness symbol
1F506|high_brightness|high brightness symbol
1F4F6|signal_strength|antenna with bars
1F6DC|wireless|wireless
1F4F3|vibration_mode|vibration mode
1F4F4|mobile_phone_off|mobile phone off
2640-FE0F|female_sign|female sign
2642-FE0F|male_sign|male sign
26A7-FE0F|transgender_symbol|transgender symbol
2716-FE0F|heavy_multiplication_x|heavy multiplication x
2795|heavy_plus_sign|heavy plus sign
2796|heavy_minus_sign|heavy minus sign
2797|heavy_division_sign|heavy division sign
1F7F0|heavy_equals_sign|heavy equals sign
267E-FE0F|infinity|infinity
203C-FE0F|bangbang|double exclamation mark
2049-FE0F|interrobang|exclamation question mark
2753|question|black question mark ornament
2754|grey_question|white question mark ornament
2755|grey_exclamation|white exclamation mark ornament
2757|exclamation heavy_exclamation_mark|heavy exclamation mark symbol
3030-FE0F|wavy_dash|wavy dash
1F4B1|currency_exchange|currency exchange
1F4B2|heavy_dollar_sign|heavy dollar sign
2695-FE0F|medical_symbol staff_of_aesculapius|medical symbol
267B-FE0F|recycle|black universal recycling symbol
269C-FE0F|fleur_de_lis|fleur-de-lis
1F531|trident|trident emblem
1F4DB|name_badge|name badge
1F530|beginner|japanese symbol for beginner
2B55|o|heavy large circle
2705|white_check_mark|white heavy check mark
2611-FE0F|ballot_box_with_check|ballot box with check
2714-FE0F|heavy_check_mark|heavy check mark
274C|x|cross mark
274E|negative_squared_cross_mark|negative squared cross mark
27B0|curly_loop|curly loop
27BF|loop|double curly loop
303D-FE0F|part_alternation_mark|part alternation mark
2733-FE0F|eight_spoked_asterisk|eight spoked asterisk
2734-FE0F|eight_pointed_black_star|eight pointed black star
2747-FE0F|sparkle|sparkle
00A9-FE0F|copyright|copyright sign
00AE-FE0F|registered|registered sign
2122-FE0F|tm|trade mark sign
0023-FE0F-20E3|hash|hash key
002A-FE0F-20E3|keycap_star|keycap: *
0030-FE0F-20E3|zero|keycap 0
0031-FE0F-20E3|one|keycap 1
0032-FE0F-20E3|two|keycap 2
0033-FE0F-20E3|three|keycap 3
0034-FE0F-20E3|four|keycap 4
0035-FE0F-20E3|five|keycap 5
0036-FE0F-20E3|six|keycap 6
0037-FE0F-20E3|seven|keycap 7
0038-FE0F-20E3|eight|keycap 8
0039-FE0F-20E3|nine|keycap 9
1F51F|keycap_ten|keycap ten
1F520|capital_abcd|input symbol for latin capital letters
1F521|abcd|input symbol for latin small letters
1F522|1234|input symbol for numbers
1F523|symbols|input symbol for symbols
1F524|abc|input symbol for latin letters
1F170-FE0F|a|negative squared latin capital letter a
1F18E|ab|negative squared ab
1F171-FE0F|b|negative squared latin capital letter b
1F191|cl|squared cl
1F192|cool|squared cool
1F193|free|squared free
2139-FE0F|information_source|information source
1F194|id|squared id
24C2-FE0F|m|circled latin capital letter m
1F195|new|squared new
1F196|ng|squared ng
1F17E-FE0F|o2|negative squared latin capital letter o
1F197|ok|squared ok
1F17F-FE0F|parking|negative squared latin capital letter p
1F198|sos|squared sos
1F199|up|squared up with exclamation mark
1F19A|vs|squared vs
1F201|koko|squared katakana koko
1F202-FE0F|sa|squared katakana sa
1F237-FE0F|u6708|squared cjk unified ideograph-6708
1F236|u6709|squared cjk unified ideograph-6709
1F22F|u6307|squared cjk unified ideograph-6307
1F250|ideograph_advantage|circled ideograph advantage
1F239|u5272|squared cjk unified ideograph-5272
1F21A|u7121|squared cjk unified ideograph-7121
1F232|u7981|squared cjk unified ideograph-7981
1F251|accept|circled ideograph accept
1F238|u7533|squared cjk unified ideograph-7533
1F234|u5408|squared cjk unified ideograph-5408
1F233|u7a7a|squared cjk unified ideograph-7a7a
3297-FE0F|congratulations|circled ideograph congratulation
3299-FE0F|secret|circled ideograph secret
1F23A|u55b6|squared cjk unified ideograph-55b6
1F235|u6e80|squared cjk unified ideograph-6e80
1F534|red_circle|large red circle
1F7E0|large_orange_circle|large orange circle
1F7E1|large_yellow_circle|large yellow circle
1F7E2|large_green_circle|large green circle
1F535|large_blue_circle|large blue circle
1F7E3|large_purple_circle|large purple circle
1F7E4|large_brown_circle|large brown circle
26AB|black_circle|medium black circle
26AA|white_circle|medium white circle
1F7E5|large_red_square|large red square
1F7E7|large_orange_square|large orange square
1F7E8|large_yellow_square|large yellow square
1F7E9|large_green_square|large green square
1F7E6|large_blue_square|large blue square
1F7EA|large_purple_square|large purple square
1F7EB|large_brown_square|large brown square
2B1B|black_large_square|black large square
2B1C|white_large_square|white large square
25FC-FE0F|black_medium_square|black medium square
25FB-FE0F|white_medium_square|white medium square
25FE|black_medium_small_square|black medium small square
25FD|white_medium_small_square|white medium small square
25AA-FE0F|black_small_square|black small square
25AB-FE0F|white_small_square|white small square
1F536|large_orange_diamond|large orange diamond
1F537|large_blue_diamond|large blue diamond
1F538|small_orange_diamond|small orange diamond
1F539|small_blue_diamond|small blue diamond
1F53A|small_red_triangle|up-pointing red triangle
1F53B|small_red_triangle_down|down-pointing red triangle
1F4A0|diamond_shape_with_a_dot_inside|diamond shape with a dot inside
1F518|radio_button|radio button
1F533|white_square_button|white square button
1F532|black_square_button|black square button
# Flags
1F3C1|checkered_flag|chequered flag
1F6A9|triangular_flag_on_post|triangular flag on post
1F38C|crossed_flags|crossed flags
1F3F4|waving_black_flag|waving black flag
1F3F3-FE0F|waving_white_flag|white flag
1F3F3-FE0F-200D-1F308|rainbow-flag|rainbow flag
1F3F3-FE0F-200D-26A7-FE0F|transgender_flag|transgender flag
1F3F4-200D-2620-FE0F|pirate_flag|pirate flag
1F1E6-1F1E8|flag-ac|ascension island flag
1F1E6-1F1E9|flag-ad|andorra flag
1F1E6-1F1EA|flag-ae|united arab emirates flag
1F1E6-1F1EB|flag-af|afghanistan flag
1F1E6-1F1EC|flag-ag|antigua & barbuda flag
1F1E6-1F1EE|flag-ai|anguilla flag
1F1E6-1F1F1|flag-al|albania flag
1F1E6-1F1F2|flag-am|armenia flag
1F1E6-1F1F4|flag-ao|angola flag
1F1E6-1F1F6|flag-aq|antarctica flag
1F1E6-1F1F7|flag-ar|argentina flag
1F1E6-1F1F8|flag-as|american samoa flag
1F1E6-1F1F9|flag-at|austria flag
1F1E6-1F1FA|flag-au|australia flag
1F1E6-1F1FC|flag-aw|aruba flag
1F1E6-1F1FD|flag-ax|åland islands flag
1F1E6-1F1FF|flag-az|azerbaijan flag
1F1E7-1F1E6|flag-ba|bosnia & herzegovina flag
1F1E7-1F1E7|flag-bb|barbados flag
1F1E7-1F1E9|flag-bd|bangladesh flag
1F1E7-1F1EA|flag-be|belgium flag
1F1E7-1F1EB|flag-bf|burkina faso flag
1F1E7-1F1EC|flag-bg|bulgaria flag
1F1E7-1F1ED|flag-bh|bahrain flag
1F1E7-1F1EE|flag-bi|burundi flag
1F1E7-1F1EF|flag-bj|benin flag
1F1E7-1F1F1|flag-bl|st. barthélemy flag
1F1E7-1F1F2|flag-bm|bermuda flag
1F1E7-1F1F3|flag-bn|brunei flag
1F1E7-1F1F4|flag-bo|bolivia flag
1F1E7-1F1F6|flag-bq|caribbean netherlands flag
1F1E7-1F1F7|flag-br|brazil flag
1F1E7-1F1F8|flag-bs|bahamas flag
1F1E7-1F1F9|flag-bt|bhutan flag
1F1E7-1F1FB|flag-bv|bouvet island flag
1F1E7-1F1FC|flag-bw|botswana flag
1F1E7-1F1FE|flag-by|belarus flag
1F1E7-1F1FF|flag-bz|belize flag
1F1E8-1F1E6|flag-ca|canada flag
1F1E8-1F1E8|flag-cc|cocos (keeling) islands flag
1F1E8-1F1E9|flag-cd|congo - kinshasa flag
1F1E8-1F1EB|flag-cf|central african republic flag
1F1E8-1F1EC|flag-cg|congo - brazzaville flag
1F1E8-1F1ED|flag-ch|switzerland flag
1F1E8-1F1EE|flag-ci|côte d’ivoire flag
1F1E8-1F1F0|flag-ck|cook islands flag
1F1E8-1F1F1|flag-cl|chile flag
1F1E8-1F1F2|flag-cm|cameroon flag
1F1E8-1F1F3|cn flag-cn|china flag
1F1E8-1F1F4|flag-co|colombia flag
1F1E8-1F1F5|flag-cp|clipperton island flag
1F1E8-1F1F7|flag-cr|costa rica flag
1F1E8-1F1FA|flag-cu|cuba flag
1F1E8-1F1FB|flag-cv|cape verde flag
1F1E8-1F1FC|flag-cw|curaçao flag
1F1E8-1F1FD|flag-cx|christmas island flag
1F1E8-1F1FE|flag-cy|cyprus flag
1F1E8-1F1FF|flag-cz|czechia flag
1F1E9-1F1EA|de flag-de|germany flag
1F1E9-1F1EC|flag-dg|diego garcia flag
1F1E9-1F1EF|flag-dj|djibouti flag
1F1E9-1F1F0|flag-dk|denmark flag
1F1E9-1F1F2|flag-dm|dominica flag
1F1E9-1F1F4|flag-do|dominican republic flag
1F1E9-1F1FF|flag-dz|algeria flag
1F1EA-1F1E6|flag-ea|ceuta & melilla flag
1F1EA-1F1E8|flag-ec|ecuador flag
1F1EA-1F1EA|flag-ee|estonia flag
1F1EA-1F1EC|flag-eg|egypt flag
1F1EA-1F1ED|flag-eh|western sahara flag
1F1EA-1F1F7|flag-er|eritrea flag
1F1EA-1F1F8|es flag-es|spain flag
1F1EA-1F1F9|flag-et|ethiopia flag
1F1EA-1F1FA|flag-eu|european union flag
1F1EB-1F1EE|flag-fi|finland flag
1F1EB-1F1EF|flag-fj|fiji flag
1F1EB-1F1F0|flag-fk|falkland islands flag
1F1EB-1F1F2|flag-fm|micronesia flag
1F1EB-1F1F4|flag-fo|faroe islands flag
1F1EB-1F1F7|fr flag-fr|france flag
1F1EC-1F1E6|flag-ga|gabon flag
1F1EC-1F1E7|gb uk flag-gb|united kingdom flag
1F1EC-1F1E9|flag-gd|grenada flag
1F1EC-1F1EA|flag-ge|georgia flag
1F1EC-1F1EB|flag-gf|french guiana flag
1F1EC-1F1EC|flag-gg|guernsey flag
1F1EC-1F1ED|flag-gh|ghana flag
1F1EC-1F1EE|flag-gi|gibraltar flag
1F1EC-1F1F1|flag-gl|greenland flag
1F1EC-1F1F2|flag-gm|gambia flag
1F1EC-1F1F3|flag-gn|guinea flag
1F1EC-1F1F5|flag-gp|guadeloupe flag
1F1EC-1F1F6|flag-gq|equatorial guinea flag
1F1EC-1F1F7|flag-gr|greece flag
1F1EC-1F1F8|flag-gs|south georgia & south sandwich islands flag
1F1EC-1F1F9|flag-gt|guatemala flag
1F1EC-1F1FA|flag-gu|guam flag
1F1EC-1F1FC|flag-gw|guinea-bissau flag
1F1EC-1F1FE|flag-gy|guyana flag
1F1ED-1F1F0|flag-hk|hong kong sar china flag
1F1ED-1F1F2|flag-hm|heard & mcdonald islands flag
1F1ED-1F1F3|flag-hn|honduras flag
1F1ED-1F1F7|flag-hr|croatia flag
1F1ED-1F1F9|flag-ht|haiti flag
1F1ED-1F1FA|flag-hu|hungary flag
1F1EE-1F1E8|flag-ic|canary islands flag
1F1EE-1F1E9|flag-id|indonesia flag
1F1EE-1F1EA|flag-ie|ireland flag
1F1EE-1F1F1|flag-il|israel flag
1F1EE-1F1F2|flag-im|isle of man flag
1F1EE-1F1F3|flag-in|india flag
1F1EE-1F1F4|flag-io|british indian ocean territory flag
1F1EE-1F1F6|flag-iq|iraq flag
1F1EE-1F1F7|flag-ir|iran flag
1F1EE-1F1F8|flag-is|iceland flag
1F1EE-1F1F9|it flag-it|italy flag
1F1EF-1F1EA|flag-je|jersey flag
1F1EF-1F1F2|flag-jm|jamaica flag
1F1EF-1F1F4|flag-jo|jordan flag
1F1EF-1F1F5|jp flag-jp|japan flag
1F1F0-1F1EA|flag-ke|kenya flag
1F1F0-1F1EC|flag-kg|kyrgyzstan flag
1F1F0-1F1ED|flag-kh|cambodia flag
1F1F0-1F1EE|flag-ki|kiribati flag
1F1F0-1F1F2|flag-km|comoros flag
1F1F0-1F1F3|flag-kn|st. kitts & nevis flag
1F1F0-1F1F5|flag-kp|north korea flag
1F1F0-1F1F7|kr flag-kr|south korea flag
1F1F0-1F1FC|flag-kw|kuwait flag
1F1F0-1F1FE|flag-ky|cayman islands flag
1F1F0-1F1FF|flag-kz|kazakhstan flag
1F1F1-1F1E6|flag-la|laos flag
1F1F1-1F1E7|flag-lb|lebanon flag
1F1F1-1F1E8|flag-lc|st. lucia flag
1F1F1-1F1EE|flag-li|liechtenstein flag
1F1F1-1F1F0|flag-lk|sri lanka flag
1F1F1-1F1F7|flag-lr|liberia flag
1F1F1-1F1F8|flag-ls|lesotho flag
1F1F1-1F1F9|flag-lt|lithuania flag
1F1F1-1F1FA|flag-lu|luxembourg flag
1F1F1-1F1FB|flag-lv|latvia flag
1F1F1-1F1FE|flag-ly|libya flag
1F1F2-1F1E6|flag-ma|morocco flag
1F1F2-1F1E8|flag-mc|monaco flag
1F1F2-1F1E9|flag-md|moldova flag
1F1F2-1F1EA|flag-me|montenegro flag
1F1F2-1F1EB|flag-mf|st. martin flag
1F1F2-1F1EC|flag-mg|madagascar flag
1F1F2-1F1ED|flag-mh|marshall islands flag
1F1F2-1F1F0|flag-mk|north macedonia flag
1F1F2-1F1F1|flag-ml|mali flag
1F1F2-1F1F2|flag-mm|myanmar (burma) flag
1F1F2-1F1F3|flag-mn|mongolia flag
1F1F2-1F1F4|flag-mo|macao sar china flag
1F1F2-1F1F5|flag-mp|northern mariana islands flag
1F1F2-1F1F6|flag-mq|martinique flag
1F1F2-1F1F7|flag-mr|mauritania flag
1F1F2-1F1F8|flag-ms|montserrat flag
1F1F2-1F1F9|flag-mt|malta flag
1F1F2-1F1FA|flag-mu|mauritius flag
1F1F2-1F1FB|flag-mv|maldives flag
1F1F2-1F1FC|flag-mw|malawi flag
1F1F2-1F1FD|flag-mx|mexico flag
1F1F2-1F1FE|flag-my|malaysia flag
1F1F2-1F1FF|flag-mz|mozambique flag
1F1F3-1F1E6|flag-na|namibia flag
1F1F3-1F1E8|flag-nc|new caledonia flag
1F1F3-1F1EA|flag-ne|niger flag
1F1F3-1F1EB|flag-nf|norfolk island flag
1F1F3-1F1EC|flag-ng|nigeria flag
1F1F3-1F1EE|flag-ni|nicaragua flag
1F1F3-1F1F1|flag-nl|netherlands flag
1F1F3-1F1F4|flag-no|norway flag
1F1F3-1F1F5|flag-np|nepal flag
1F1F3-1F1F7|flag-nr|nauru flag
1F1F3-1F1FA|flag-nu|niue flag
1F1F3-1F1FF|flag-nz|new zealand flag
1F1F4-1F1F2|flag-om|oman flag
1F1F5-1F1E6|flag-pa|panama flag
1F1F5-1F1EA|flag-pe|peru flag
1F1F5-1F1EB|flag-pf|french polynesia flag
1F1F5-1F1EC|flag-pg|papua new guinea flag
1F1F5-1F1ED|flag-ph|philippines flag
1F1F5-1F1F0|flag-pk|pakistan flag
1F1F5-1F1F1|flag-pl|poland flag
1F1F5-1F1F2|flag-pm|st. pierre & miquelon flag
1F1F5-1F1F3|flag-pn|pitcairn islands flag
1F1F5-1F1F7|flag-pr|puerto rico flag
1F1F5-1F1F8|flag-ps|palestinian territories flag
1F1F5-1F1F9|flag-pt|portugal flag
1F1F5-1F1FC|flag-pw|palau flag
1F1F5-1F1FE|flag-py|paraguay flag
1F1F6-1F1E6|flag-qa|qatar flag
1F1F7-1F1EA|flag-re|réunion flag
1F1F7-1F1F4|flag-ro|romania flag
1F1F7-1F1F8|flag-rs|serbia flag
1F1F7-1F1FA|ru flag-ru|russia flag
1F1F7-1F1FC|flag-rw|rwanda flag
1F1F8-1F1E6|flag-sa|saudi arabia flag
1F1F8-1F1E7|flag-sb|solomon islands flag
1F1F8-1F1E8|flag-sc|seychelles flag
1F1F8-1F1E9|flag-sd|sudan flag
1F1F8-1F1EA|flag-se|sweden flag
1F1F8-1F1EC|flag-sg|singapore flag
1F1F8-1F1ED|flag-sh|st. helena flag
1F1F8-1F1EE|flag-si|slovenia flag
1F1F8-1F1EF|flag-sj|svalbard & jan mayen flag
1F1F8-1F1F0|flag-sk|slovakia flag
1F1F8-1F1F1|flag-sl|sierra leone flag
1F1F8-1F1F2|flag-sm|san marino flag
1F1F8-1F1F3|flag-sn|senegal flag
1F1F8-1F1F4|flag-so|somalia flag
1F1F8-1F1F7|flag-sr|suriname flag
1F1F8-1F1F8|flag-ss|south sudan flag
1F1F8-1F1F9|flag-st|são tomé & príncipe flag
1F1F8-1F1FB|flag-sv|el salvador flag
1F1F8-1F1FD|flag-sx|sint maarten flag
1F1F8-1F1FE|flag-sy|syria flag
1F1F8-1F1FF|flag-sz|eswatini flag
1F1F9-1F1E6|flag-ta|tristan da cunha flag
1F1F9-1F1E8|flag-tc|turks & caicos islands flag
1F1F9-1F1E9|flag-td|chad flag
1F1F9-1F1EB|flag-tf|french southern territories flag
1F1F9-1F1EC|flag-tg|togo flag
1F1F9-1F1ED|flag-th|thailand flag
1F1F9-1F1EF|flag-tj|tajikistan flag
1F1F9-1F1F0|flag-tk|tokelau flag
1F1F9-1F1F1|flag-tl|timor-leste flag
1F1F9-1F1F2|flag-tm|turkmenistan flag
1F1F9-1F1F3|flag-tn|tunisia flag
1F1F9-1F1F4|flag-to|tonga flag
1F1F9-1F1F7|flag-tr|türkiye flag
1F1F9-1F1F9|flag-tt|trinidad & tobago flag
1F1F9-1F1FB|flag-tv|tuvalu flag
1F1F9-1F1FC|flag-tw|taiwan flag
1F1F9-1F1FF|flag-tz|tanzania flag
1F1FA-1F1E6|flag-ua|ukraine flag
1F1FA-1F1EC|flag-ug|uganda flag
1F1FA-1F1F2|flag-um|u.s. outlying islands flag
1F1FA-1F1F3|flag-un|united nations flag
1F1FA-1F1F8|us flag-us|united states flag
1F1FA-1F1FE|flag-uy|uruguay flag
1F1FA-1F1FF|flag-uz|uzbekistan flag
1F1FB-1F1E6|flag-va|vatican city flag
1F1FB-1F1E8|flag-vc|st. vincent & grenadines flag
1F1FB-1F1EA|flag-ve|venezuela flag
1F1FB-1F1EC|flag-vg|british virgin islands flag
1F1FB-1F1EE|flag-vi|u.s. virgin islands flag
1F1FB-1F1F3|flag-vn|vietnam flag
1F1FB-1F1FA|flag-vu|vanuatu flag
1F1FC-1F1EB|flag-wf|wallis & futuna flag
1F1FC-1F1F8|flag-ws|samoa flag
1F1FD-1F1F0|flag-xk|kosovo flag
1F1FE-1F1EA|flag-ye|yemen flag
1F1FE-1F1F9|flag-yt|mayotte flag
1F1FF-1F1E6|flag-za|south africa flag
1F1FF-1F1F2|flag-zm|zambia flag
1F1FF-1F1FC|flag-zw|zimbabwe flag
1F3F4-E0067-E0062-E0065-E006E-E0067-E007F|flag-england|england flag
1F3F4-E0067-E0062-E0073-E0063-E0074-E007F|flag-scotland|scotland flag
1F3F4-E0067-E0062-E0077-E006C-E0073-E007F|flag-wales|wales flag`;
