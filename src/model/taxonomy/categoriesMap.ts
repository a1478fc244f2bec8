/** The categories of older items, by department and group. Newer items hold a record in `categoryV2`. */
const LEAVES = {
women: {
"accessories": ["belts", "glasses", "gloves_&_mittens", "hair_accessories", "hats", "hosiery_&_socks", "key_&_card_holders", "laptop_cases", "phone_cases", "scarves_&_wraps", "sunglasses", "tablet_cases", "umbrellas", "watches"],
"bags": ["baby_bags", "backpacks", "cosmetic_bags_&_cases", "crossbody_bags", "hobos", "laptop_bags", "mini_bags", "satchels", "shoulder_bags", "totes", "travel_bags", "clutches_&_wristlets", "wallets"],
"dresses": ["mini", "midi", "maxi", "high_low", "asymmetrical", "long_sleeve", "one_shoulder", "strapless", "backless", "prom", "wedding"],
"intimates_&_sleepwear": ["bras", "bandeaus", "panties", "shapewear", "pajamas", "robes", "chemises_&_slips"],
"jackets_&_coats": ["blazers", "capes", "jean_jackets", "pea_coats", "puffers", "trench_coats", "utility_jackets", "vests"],
"jeans": ["ankle_&_cropped", "boot_cut", "boyfriend", "flare_&_wide_leg", "overalls", "skinny", "straight_leg"],
"jewelry": ["bracelets", "earrings", "necklaces", "rings", "brooches"],
"makeup": ["blush", "bronzer", "concealer", "eye_primer", "eyebrow_filler", "eyeliner", "eyeshadow", "face_powder", "face_primer", "false_eyelashes", "foundation", "lip_balm_&_gloss", "lip_liner", "lipstick", "luminizer", "mascara", "brushes_&_tools"],
"pants": ["ankle_&_cropped", "boot_cut_&_flare", "capris", "track_pants_&_joggers", "jumpsuits_&_rompers", "leggings", "skinny", "straight_leg", "trousers", "wide_leg"],
"shoes": ["ankle_boots_&_booties", "winter_&_rain_boots", "combat_&_moto_boots", "over_the_knee_boots", "heeled_boots", "lace_up_boots", "athletic_shoes", "espadrilles", "flats_&_loafers", "moccasins", "mules_&_clogs", "platforms", "heels", "sandals", "slippers", "sneakers", "wedges"],
"shorts": ["skorts", "jean_shorts", "bermudas", "cargos"],
"skirts": ["mini", "midi", "maxi", "high_low", "asymmetrical", "a_line_or_full", "circle_&_skater", "pencil", "skirt_sets"],
"sweaters": ["cardigans", "crew_&_scoop_necks", "shrugs_&_ponchos", "cowl_&_turtlenecks", "v_necks"],
"swim": ["bikinis", "one_pieces", "coverups", "sarongs"],
"tops": ["blouses", "button_down_shirts", "camisoles", "crop_tops", "muscle_tees", "sweatshirts_&_hoodies", "tank_tops", "tees___long_sleeve", "tees___short_sleeve", "tunics"],
},
men: {
"accessories": ["belts", "cuff_links", "glasses", "gloves", "hats", "jewelry", "key_&_card_holders", "money_clips", "phone_cases", "pocket_squares", "scarves", "sunglasses", "suspenders", "ties", "watches"],
"bags": ["backpacks", "briefcases", "duffel_bags", "laptop_bags", "luggage_&_travel_bags", "messenger_bags", "wallets"],
"jackets_&_coats": ["bomber_&_varsity", "lightweight_&_shirt_jackets", "military_&_field", "pea_coats", "performance_jackets", "puffers", "raincoats", "ski_&_snowboard", "trench_coats", "windbreakers", "vests"],
"jeans": ["bootcut", "relaxed", "straight", "slim_straight", "slim", "skinny"],
"pants": ["chinos_&_khakis", "cargo", "corduroy", "dress", "sweatpants_&_joggers"],
"shirts": ["casual_button_down_shirts", "dress_shirts", "polos", "sweatshirts_&_hoodies", "tank_tops", "tees___long_sleeve", "tees___short_sleeve"],
"shoes": ["sneakers", "boots", "chukka_boots", "cowboy_&_western_boots", "rain_&_snow_boots", "athletic_shoes", "boat_shoes", "loafers_&_slip_ons", "oxfords_&_derbys", "sandals_&_flip_flops"],
"shorts": ["athletic", "cargo", "flat_front", "hybrids", "jean_shorts"],
"suits_&_blazers": ["suits", "sport_coats_&_blazers", "tuxedos", "vests"],
"sweaters": ["cardigan", "crewneck", "turtleneck", "v_neck", "zip_up"],
"swim": ["board_shorts", "swim_trunks", "hybrids", "rash_guards"],
"underwear_&_socks": ["boxer_briefs", "boxers", "briefs", "undershirts", "dress_socks", "casual_socks", "athletic_socks"],
},
kids: {
"accessories": ["bags", "belts", "bibs", "diaper_covers", "hats", "hair_accessories", "jewelry", "mittens", "socks_&_tights", "sunglasses", "suspenders", "ties", "underwear", "watches"],
"bottoms": ["casual", "formal", "jeans", "jumpsuits_&_rompers", "leggings", "overalls", "shorts", "skirts", "skorts", "sweatpants_&_joggers"],
"dresses": ["casual", "formal"],
"jackets_&_coats": ["blazers", "capes", "jean_jackets", "pea_coats", "puffers", "raincoats", "vests"],
"one_pieces": ["bodysuits", "footies"],
"pajamas": ["nightgowns", "pajama_sets", "pajama_tops", "pajama_bottoms", "robes", "sleep_sacks"],
"shirts_&_tops": ["blouses", "button_down_shirts", "camisoles", "polos", "sweaters", "sweatshirts_&_hoodies", "tank_tops", "tees___long_sleeve", "tees___short_sleeve"],
"shoes": ["baby_&_walker", "boots", "rain_&_snow_boots", "dress_shoes", "moccasins", "sandals_&_flip_flops", "slippers", "sneakers", "water_shoes"],
"swim": ["one_piece", "bikinis", "coverups", "rashguards", "swim_trunks"],
"costumes": ["dance", "halloween", "theater", "superhero", "seasonal"],
},
home: {
"accents": ["accent_pillows", "baskets_&_bins", "candles_&_holders", "coffee_table_books", "curtains_&_drapes", "decor", "door_mats", "faux_florals", "furniture_covers", "lanterns", "picture_frames", "vases"],
"bath": ["bath_accessories", "bath_storage", "bath_towels", "beach_towels", "hand_towels", "mats", "shower_curtains", "vanity_mirrors", "vanity_trays", "wash_cloths"],
"bedding": ["blankets_&_throws", "comforters", "duvet_covers", "mattress_covers", "pillows", "quilts", "sheets"],
"dining": ["bar_accessories", "dinnerware", "drinkware", "flatware", "serveware", "serving_utensils", "table_linens"],
"holiday": ["garland", "holiday_blankets_&_throws", "holiday_decor", "holiday_pillows", "ornaments", "string_lights", "wreaths"],
"kitchen": ["bakeware", "food_storage", "coffee_&_tea_accessories", "cookbooks", "cooking_utensils", "cookware", "kitchen_tools", "kitchen_linens", "knives_&_cutlery"],
"office": ["arts_&_crafts", "binders_&_folders", "calendars", "labels_&_label_makers", "notebooks_&_journals", "pencil_cases", "planners", "shipping_supplies", "stationery"],
"party_supplies": ["cake_candles", "cake_toppers", "cards_&_invitations", "decorations", "favors", "gift_wrap", "hats", "party_lights", "disposable_tableware"],
"storage_&_organization": ["closet_accessories", "drawer_liners", "garment_bags", "jewelry_organizers", "makeup_organizers", "storage"],
"wall_art": ["art_&_decals", "clocks", "display_shelves", "hooks", "mirrors", "tapestries", "wallpaper"],
},
}

/**
 * One category's identifier at each of the four marketplaces. The cells are texts and must stay
 * so: Poshmark's can begin with zeros or end in a suffix, as the one of t_women__other does, and
 * eBay's "3003" would not equal the number 3003 in a strict comparison. All four names are present
 * in each record of categoriesMap, even where KNOWN_CELLS gives only some of them. The record
 * itself can still be absent: looking up a key that LEAVES does not produce gives undefined at run
 * time, although the type of the map does not say so.
 */
export type CategoryCells = Record<'ebay' | 'etsy' | 'poshmark' | 'mercari', string>

/**
 * The defaults under each category's known cells. They are spread first, so that KNOWN_CELLS can
 * replace them one by one: t_women__bags__laptop_bags brings its own ebay and poshmark cells and
 * takes only etsy from here, while a category with no entry at all takes all four. With the
 * spreads the other way round, the defaults would wipe out the known identifiers. Each category
 * gets a new record from the spread, so this shared one is never handed out itself.
 */
const NO_CELLS: CategoryCells = { ebay: '', etsy: '', poshmark: '', mercari: '' }

// Only identifiers known to be right belong here: a wrong one lists an item in the wrong place.
const KNOWN_CELLS: Record<string, Partial<CategoryCells>> = {
"t_women__accessories__belts": { ebay: "3003", etsy: "4", poshmark: "011e9287d97b4e80ef00a955" },
"t_women__bags__laptop_bags": { ebay: "31519", poshmark: "00e29287d97b4e80ef00a955" },
"t_women__bags__travel_bags": { ebay: "169291", etsy: "168", poshmark: "00ec9287d97b4e80ef00a955" },
"t_women__dresses__mini": { ebay: "63861", etsy: "505", poshmark: "003c9287d97b4e80ef00a955" },
"t_women__dresses__wedding": { ebay: "63861", etsy: "505", poshmark: "020082d1d97b4ecc3f0056aa" },
"t_women__tops__tees___long_sleeve": { ebay: "53159", etsy: "553", poshmark: "00889287d97b4e80ef00a955" },
"t_kids__costumes__superhero": { ebay: "155203", poshmark: "20002f3cd97b4edf70005784" },
"t_kids__costumes__seasonal": { poshmark: "21002f3cd97b4edf70005784" },
"t_home__kitchen__cookware": { poshmark: "c95eb22d0640fd1ab51c5d0b" },
"t_women__other": { poshmark: "002e8975d97b4e80ef00a955-NONE" },
"t_home__other": { poshmark: "a93b13d30640fd0aeb9c5cb6-NONE" },
}

/**
 * Spells each key from department, group and leaf, so belts under women's accessories becomes
 * t_women__accessories__belts, and ends each department with its own t_women__other or the like.
 * Older items are found by these texts, so renaming or removing a leaf cuts them off, and an entry
 * of KNOWN_CELLS whose key is not spelled here is ignored. The order of LEAVES carries over into
 * the map: mini and wedding dresses share eBay's 63861, and wedding comes later. Splitting a key
 * at its double underscores is unreliable, since a leaf such as tees___long_sleeve contains them
 * too.
 */
const keys = Object.entries(LEAVES).flatMap(([department, groups]) => [
  ...Object.entries(groups).flatMap(([group, leaves]) => leaves.map((leaf) => `t_${department}__${group}__${leaf}`)),
  `t_${department}__other`,
])

/** The order matters: where two categories share an identifier, the way back gives the later one. */
export const categoriesMap: Readonly<Record<string, CategoryCells>> = Object.fromEntries(
  keys.map((key) => [key, { ...NO_CELLS, ...KNOWN_CELLS[key] }]),
)
