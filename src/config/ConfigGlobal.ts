/**
 * Tuning values that are part of the program: costs, limits, times, id lists. Times are in seconds and shares in parts
 * of 10000 unless a comment says otherwise. All values are constant except `ads_icon_is_show`, which the login sets.
 */
const values = {
  // Character, attributes and jobs

  /**
   * Attribute ids listed, in this order, on the main screen's attribute panel and on another player's attribute view.
   */
  main_attr: [1002, 1001, 1024, 1003, 1004, 1008, 1016, 1017, 1023, 1012],
  /** [goods id, count] that a job reset costs. */
  reset_job: [1022, 1],
  /** Job id that a job reset returns the character to (sent with the reset request). */
  initial_job: 1001,
  /**
   * Character level needed for job transfer 1 to 6, read by the number of transfers done; the sixth value (120) is
   * also the level the second awake button needs.
   */
  transfer_job_level: [15, 30, 50, 70, 100, 120],
  /**
   * Attribute ids of the first section (language 200103) of the attribute detail and comparison views; also the
   * attribute order of the equipment edit view and of the wing dungeon enemy attributes.
   */
  base_attr: [1002, 1001, 1024, 1003],
  /**
   * Attribute ids of the second section (language 200104) of the attribute detail and comparison views and of the
   * wing dungeon enemy attributes.
   */
  advanced_attr: [
    1004, 1016, 1017, 1023, 1008, 1012, 1026, 1007, 1005, 1006, 1039, 1018, 1032, 1034, 1033, 1035, 1021, 1022, 1037,
    1038, 1045, 1019, 1046, 1052, 1047, 1020, 1053, 1054, 3002, 3001, 3024, 3003,
  ],
  /** Attribute ids of the third section (language 200105) of the attribute detail and comparison views. */
  finally_attr: [2, 1, 24, 3],
  /** Per passive-skill slot 1 to 5 of the job panels, the number shown in the locked-slot tip (language 200110). */
  job_passive_skill: [1, 1, 2, 3, 4],
  /** [goods id, count]: one awakening item (goods 1023) converts into this many of this goods. */
  jobs_wakeup_props_convert: [[1024, 20]],
  /** [imprint id, language id of its name] for the eight awakening imprints. */
  jobs_wakeup_imprint_name: [
    [10001, 999100026],
    [10002, 999100027],
    [10003, 999100028],
    [10004, 999100029],
    [10005, 999100030],
    [10006, 999100031],
    [10007, 999100032],
    [10008, 999100033],
  ],
  /** [goods id, count] per awakening step. */
  jobs_wakeup_cost: [[1023, 1]],
  /** Character level from which awakening opens; also the target level shown once five transfers are done. */
  jobs_wakeup_condition: 110,
  /** [plan number, level shown in the locked-plan tip] for the five build plans; its length is the number of plans. */
  suit_tab_limit: [
    [1, 0],
    [2, 60],
    [3, 80],
    [4, 100],
    [5, 110],
  ],
  /** Set of attribute ids that the attribute comparison view lists. */
  show_attr: [
    1004, 1016, 1017, 1023, 1008, 1012, 1026, 1007, 1005, 1006, 1039, 1018, 1032, 1034, 1033, 1035, 1021, 1022, 1037,
    1038, 1045, 1019, 1046, 1052, 1047, 1020, 1053, 1054, 3002, 3001, 3024, 3003, 2, 1, 24, 3,
  ],
  /** Attribute ids of the first section of the attribute comparison view. */
  show_attr2: [2, 1, 24, 3],

  // Applied by the server; the client shows none of these.
  initial_attr: [
    [1001, 100],
    [1002, 1500],
    [1003, 10000],
    [1004, 500],
    [1005, 15000],
    [1006, 10000],
    [1007, 0],
    [1008, 0],
    [1009, 200],
    [1010, 1200],
    [1011, 60],
    [1012, 0],
    [1013, 10000],
    [1014, 0],
    [1015, 0],
    [1016, 0],
    [1017, 0],
    [1018, 0],
    [1019, 0],
    [1020, 0],
    [1021, 0],
    [1022, 0],
    [1023, 0],
    [1024, 20],
    [1025, 0],
    [1026, 0],
    [1027, 0],
    [1028, 0],
    [1029, 1],
    [1030, 10000],
    [1031, 0],
    [1032, 8000],
    [1033, 10000],
    [1034, 0],
    [1035, 0],
    [1036, 0],
    [1037, 0],
    [1038, 0],
    [1039, 10000],
    [1040, 10000],
    [1042, 0],
    [1045, 10000],
    [1046, 0],
    [1047, 0],
    [1048, 0],
    [1049, 0],
    [1050, 0],
    [1051, 0],
    [1052, 0],
    [1053, 0],
    [1057, 0],
    [1058, 0],
  ],
  initial_goods: [
    [1001, 1],
    [4001, 60],
    [2, 200],
    [1002, 1],
    [1007, 50],
  ],
  default_skin: [
    [1, 8],
    [2, 9],
  ],
  default_name: "999100009",
  initial_power: 152,

  // Equipment, treasure box and automatic opening

  /** Goods id of the treasure box item that opening consumes. */
  box_goods_id: 1001,
  /**
   * [[speed-up item goods id, seconds removed per item], [diamond goods id, seconds removed per diamond]] for timed
   * upgrades (treasure box, farm buildings, science, item use).
   */
  accelerate_goods_effect: [
    [1002, 300],
    [2, 10],
  ],
  /**
   * Attribute ids offered, after 0 (none), as attribute conditions of automatic opening; the attribute chosen in the
   * other condition slot is left out.
   */
  high_attr: [1004, 1016, 1017, 1023, 1008, 1012, 1037],
  /** Attribute ids listed, in this order, by the equipment switch view. */
  equip_attr: [1002, 1001, 1024, 1003, 1004, 1016, 1017, 1023, 1008, 1012, 1037],
  /** Equipment locations (1 to 10) that can take a look (skin). */
  equip_skin: [1, 2, 3],
  /** [equipment type 1 to 7, language id of its name] for the equipment edit view. */
  equip_type: [
    [1, 999100009],
    [2, 999100010],
    [3, 999100011],
    [4, 999100012],
    [5, 999100013],
    [6, 999100014],
    [7, 999100015],
  ],
  /**
   * [treasure-box level, boxes opened per batch]: a batch size is allowed once the box has reached that level; also
   * the batch sizes offered, largest first.
   */
  batch_auto_open_box: [
    [1, 1],
    [8, 2],
    [12, 4],
    [16, 6],
    [20, 8],
    [24, 10],
  ],
  /** [equipment preset tab, character level needed] for the three equipment tabs. */
  equip_tab_limit: [
    [1, 0],
    [2, 95],
    [3, 115],
  ],
  /**
   * One entry [not read, server day, character level, treasure-box level]: the locked part of the box upgrade view
   * opens when all three are reached.
   */
  equip_unlock_condition: [[10, 14, 110, 24]],
  /** Treasure-box level from which the unlock conditions are shown while still locked. */
  equip_unlock_condition_show: 23,
  /** Choices of the per-skill-slot cast delay, in milliseconds (0 is no delay). */
  skill_delay: [0, 500, 1000, 1500, 2000, 2500, 3000, 3500, 4000, 4500, 5000, 6000, 7000, 8000, 9000, 10000],

  // Applied by the server; the client shows none of these.
  highlight_quality: 6,
  equipment_level: [
    [-2, 500],
    [-1, 1500],
    [0, 6000],
    [1, 1500],
    [2, 500],
  ],

  // Main screen, idle rewards, mine and notices

  /** Seconds; cap of the online idle time shown in the idle-reward pop-up. */
  online_reward_maxtime: 28800,
  /** Goods id of the mine's ore. */
  mine_ore: 1007,
  /** Goods id of the pickaxe; its count against the maximum drives the mine red dot. */
  mine_pickaxe: 4001,
  /** Goods id of the drill tool. */
  mine_drill: 4002,
  /** Goods id of the bomb tool. */
  mine_bomb: 4003,
  /** [mine block config id, background sprite name] for blocks with a special background. */
  mine_grid_background: [
    [104, "jy_ICON_gongdian06"],
    [105, "jy_ICON_gongdian02"],
    [106, "jy_ICON_gongdian04"],
    [107, "jy_ICON_gongdian05"],
    [108, "jy_ICON_gongdian01"],
    [109, "jy_ICON_gongdian03"],
  ],
  /** Milliseconds a combat-power change tip stays on screen (also used by the mine view). */
  word_stay_time: 1500,
  /** Seconds of idle time from which the idle-reward button plays its effect. */
  place_reward_time: 3600,
  /** [lowest, highest] main-task id for which an idle player is guided to the main task. */
  task_guide_range: [8, 27],
  /** Seconds without input after which the main-task guide opens. */
  task_guide_time: 20,
  /**
   * [seconds between two showings of the recharge and push-gift tips (last time stored per role), seconds until the
   * tip is refreshed].
   */
  paydialogue_cd: [600, 5],
  /** Milliseconds; during automatic opening the sell step waits this long plus 0.5 s, divided by the time scale. */
  box_delay_time: 300,
  /** Seconds without input after which the power-saving view opens, when the low-energy setting is on. */
  power_save_mode: 300,
  /**
   * Seconds of accumulated idle time that switch the idle-reward button between its four looks (below 600, below
   * 3600, below 7200, from 7200).
   */
  online_reward_stagetime: [600, 3600, 7200],
  /** Main-screen button names hidden while the left button column is folded. */
  mainscene_left_iconlist_show: [
    "btnRechargeGift",
    "btnActivity",
    "btnShare",
    "btnFaceBook",
    "btnNotice",
    "btnSevenLogin",
  ],
  /** Seconds; the maintenance notice shows its refresh button once the shown time left is at most this. */
  refresh_appear: 900,
  /** Pickaxes needed to start automatic mining. */
  mine_auto_min_num: 15,
  /** Mine depth (baseline) from which automatic mining opens without the automatic-mining privilege card. */
  mine_auto_open: 10000,
  /** Main-screen button names hidden while the right button column is folded. */
  mainscene_right_iconlist_show: [
    "btnPush",
    "btnPreview",
    "btnRechargeGift",
    "btnActivity",
    "btnShare",
    "btnFaceBook",
    "btnNotice",
    "btnSevenLogin",
  ],

  // Applied by the server; the client shows none of these.
  online_reward1_time: 60,
  online_reward2_time: 600,
  offline_reward1_time: 60,
  offline_reward2_time: 600,
  offline_reward_maxtime: 28800,
  online_reward_collecttime: 300,
  mine_template_size: [6, 7],
  mine_pickaxe_recover: [600, 60],
  main_blockreward: [1, 2, 1001],
  send_time: [32400, 79200],
  min_part_time: 2,

  // Battle, chapters, dungeons and bosses

  /**
   * [chapter type, key maximum, [key goods id, keys per entry]] per resource dungeon; the maximum is shown plus the
   * privilege-card bonus.
   */
  res_chapter: [
    [2, 2, [1003, 1]],
    [3, 2, [1004, 1]],
    [5, 3, [1006, 1]],
    [6, 0, [7002, 1]],
    [8, 2, [1009, 1]],
    [9, 2, [1011, 1]],
    [15, 5, [1037, 1]],
    [22, 2, [1075, 1]],
    [23, 5, [1081, 1]],
  ],
  /** Seconds before a PvP battle can be left. */
  pvp_skip_time: 15,
  /** Seconds; a defeat within this time of the last defeat view (same player) shows a tip instead of the view. */
  fail_cd: 600,
  /**
   * [key goods id, key maximum, goods id, count] of team dungeons; the first two give the shown key count
   * (keys/maximum plus the privilege-card bonus).
   */
  legacy_team_chapter_recover: [1009, 2, 1010, 2],
  /** Emptied hit-point bars at which the guild solo boss switches to its next look. */
  league_solo_chapter_transform_level: [50, 80, 100],
  /** Main-chapter id below which a defeat opens the defeat view at once, without the cooldown check. */
  defeat_tips: 150,
  /**
   * Model ids whose look is set by the skin colour alone: without ornaments the skin named by the colour, with
   * ornaments the setup pose.
   */
  hide_bowl_cut: [1411, 1412, 1413, 1414, 1415, 1416, 1417, 1418, 1419, 1420, 1421, 1422],
  /**
   * Milliseconds the frame rate must stay at or below the limit before the main chapter switches to simple mode by
   * itself.
   */
  fps_check_time: 3000,
  /** Frames per second at or below which the simple-mode check runs. */
  fps_check_limit: 20,
  /** Seconds after an automatic switch to simple mode before another automatic switch. */
  auto_simp_mode_cd: 600,
  /** Seconds after an automatic switch within which turning simple mode off by hand counts as a refusal. */
  auto_simp_mode_disable_time: 600,
  /** Refusals after which simple mode is no longer switched on automatically. */
  auto_simp_mode_disable_count: 2,
  /** Reward list [goods id, count] shown at the world boss entrance. */
  world_boss_daily_reward: [
    [2, 150],
    [102, 1],
  ],
  /** World boss challenges (shown as times used/limit). */
  world_boss_challenge_limit: 2,
  /** Per-10000 exponent applied to the miss chance (in percent) in the damage formulas. */
  miss_correct: 9000,
  /** Per-10000 exponent applied to the stun chance (in percent) in the damage formulas. */
  vertigo_correct: 9000,
  /** Per-10000 shield decay factor set on the arena battle. */
  shield_correct: 4000,
  /** Per-10000 healing decay factor set on the arena and cross-server-war monster battles. */
  hp_recovery_correct: 3000,

  // Applied by the server; the client shows none of these.
  mount_chapter_bonus: [
    [100, 100],
    [50, 150],
    [0, 200],
  ],
  legacy_team_chapter_bonus: [
    [1, 100],
    [4, 120],
    [7, 150],
    [10, 200],
  ],
  legacy_team_chapter_time_limit: 180,
  legacy_team_chapter_assist_reward: [[7, 100]],
  gve_boss_attr: [
    [1010, 1000],
    [1011, 1000],
  ],
  world_boss_open_time: 20,
  world_boss_buff_switch_day: 1,
  world_boss_news_player_limit: 50,
  world_boss_time_limit: 600,
  world_boss_player_num: 10,
  auto_skill_delay: 100,
  daily_monster_num: 86400,

  // Growth features

  /** Skill ids in the order of the skill panel (only those that may be shown are listed). */
  skill_system: [
    1001, 1002, 1003, 1004, 1006, 1007, 1005, 1008, 1009, 1011, 1014, 1015, 1012, 1019, 1036, 1020, 1023, 1024, 1044,
    1045, 1046, 1021, 1022, 1029, 1047, 1048, 1049, 1050, 1051, 1052, 1060, 1062, 1063, 1059, 1061, 1064,
  ],
  /** Per fate slot 1 to 8, the number shown in the locked-slot tip (language 200287). */
  fate_pos: [0, 20, 40, 70, 90, 120, 160, 200],
  /** [fate quality 1 to 6, language id of its name]; read by quality − 1. */
  fate_quality: [
    [1, 999100016],
    [2, 999100017],
    [3, 999100018],
    [4, 999100019],
    [5, 999100020],
    [6, 999100021],
  ],
  /** [fate quality 1 to 6, frame sprite name in the fate atlas]; read by quality − 1. */
  fate_quality_pos: [
    [1, "mg_ui_lvqiu"],
    [2, "mg_ui_lanpinzhidi"],
    [3, "mg_ui_zidi"],
    [4, "mg_ui_chengpinzhidi"],
    [5, "mg_ui_hongpinzhidi"],
    [6, "mg_ui_fendi"],
  ],
  /** Fate quality from which breaking a fate asks for confirmation. */
  rare_fate: 4,
  /** [[draws, [goods id, count]] × 2]: single and tenfold wish draw with their cost; the draw count is sent. */
  fate_draw_expend: [
    [1, [1021, 1]],
    [10, [1021, 10]],
  ],
  /** Wish points that fill the guarantee bar. */
  fate_draw_guaranteed: 20,
  /** Fate cards at which the fate bag counts as full. */
  fate_bag_limit: 300,
  /**
   * [grade, language id of its name, weights value of the Fate_draw rows shown for that grade] for the four grades of
   * the wish preview.
   */
  fate_draw_weight: [
    [1, 999100017, 1000],
    [2, 999100018, 200],
    [3, 999100019, 45],
    [4, 999100020, 5],
  ],
  /**
   * [statue suit tab, statue level needed] for the three suit tabs; its length is the number of suits in the plan
   * editor.
   */
  statue_tab_limit: [
    [1, 1],
    [2, 5],
    [3, 7],
  ],
  /** Number of pet loadout tabs (pet panel and pet plan editor). */
  pet_tab_num: 5,
  /** Number of skill loadout tabs (skill panel and skill plan editor). */
  skill_tab_num: 5,
  /** Number of relic loadout tabs (relic panel and relic plan editor). */
  relic_tab_num: 5,
  /** Attribute ids offered in the gem attribute filter. */
  artifact_gem_attr: [
    1002, 1001, 1024, 2022, 2017, 2018, 1047, 1045, 1018, 1034, 1035, 1020, 1019, 1046, 1052, 2008, 2010,
  ],
  /**
   * [wing decoration id, [[feather id, level] × 3]]: a decoration is unlocked when every listed feather's level plus
   * the book bonus reaches its level; the list order is the order of the wing show pages.
   */
  back_decoration_unlock: [
    [
      70001,
      [
        [1001, 20],
        [1002, 20],
        [1003, 20],
      ],
    ],
    [
      70002,
      [
        [1001, 60],
        [1002, 60],
        [1003, 60],
      ],
    ],
    [
      70003,
      [
        [1001, 120],
        [1002, 120],
        [1003, 120],
      ],
    ],
  ],
  /** Attribute ids of the wing dungeon enemy panel. */
  back_trial_enemy_attribute_show: [1002, 1001, 1024, 1003, 1004, 1016, 1017, 1023, 1008, 1012],
  /** Difficulties open beyond the last fully cleared one in the wing dungeon. */
  back_trial_chapter_difficulty_dailyunlock: 1,
  /** Fate quality from which the reset button is shown. */
  fate_reset_quality: 5,
  /** [goods id, count] that a fate reset costs. */
  fate_reset_expend: [2, 500],

  // Applied by the server; the client shows none of these.
  single_feed_exp: 1,
  statue_spend_experience: 1,
  mount_draw_garanteed_times: 100,
  grow_stair_max_level: 7,
  artifact_gem_max_attrnum: 4,
  artifact_gem_addattr_pro: 5000,
  artifact_gem_max_num: 500,
  back_trial_chapter_difficulty_fastchallenge: 0,
  back_trial_chapter_order: [28, 29, 30],

  // Profile, chat, moments, invites and welfare

  /** [goods id, count] of a rename. */
  change_name_cost: [2, 600],
  /** [shortest, longest] role name in characters; the longest is also the input box limit. */
  name_limit: [1, 14],
  /** [goods id, count] of a gender change. */
  change_gender_cost: [2, 10000],
  /** [tab index, language id of its title] for the four styling tabs. */
  change_styling_tab: [
    [0, 999100001],
    [1, 999100002],
    [2, 999100003],
    [3, 999100004],
  ],
  /**
   * Character level from which the player may chat and share (also in farm, car park, capture, pet and skill share
   * buttons).
   */
  chat_level: 10,
  /** Messages kept per chat list; the oldest is dropped. */
  chat_records_number: 100,
  /** Reward list [goods id, count] previewed on the VIP banner. */
  vip_reward_show: [
    [40002, 0],
    [1025, 0],
    [103, 0],
  ],
  /** Reward list [goods id, count] of the VIP identification (VIP banner and welfare page). */
  vip_identify_reward: [
    [2, 3500],
    [103, 5],
    [1002, 30],
  ],
  /** Characters of a moments post (input limit and counter). */
  circle_text_limit: 140,
  /** Characters of a moments comment (input limit and counter). */
  circle_comment_limit: 50,
  /** Language id of the name shown for posts of role id 0 (the official account). */
  circle_official_name_id: 100003,
  /** Reward list [goods id, count] of binding an account. */
  account_bind_reward: [
    [2, 1000],
    [1002, 10],
    [1012, 15],
  ],
  /** [invite task 1 to 10, [goods id, count]]; read by task − 1. */
  invite_reward: [
    [1, [1001, 30]],
    [2, [1002, 10]],
    [3, [1012, 15]],
    [4, [1013, 15]],
    [5, [1003, 1]],
    [6, [4001, 20]],
    [7, [1012, 30]],
    [8, [1013, 30]],
    [9, [1004, 1]],
    [10, [1025, 1]],
  ],

  // Applied by the server; the client shows none of these.
  friend_limit: 100,
  friend_gift: [1, 2000],
  friend_gift_limit: 20,
  chat_cd: 3,
  chat_word_number: 30,
  refresh_friend_list_cd: 60,
  voice_time_max: 15,
  red_packet_lucky_time: 60,
  circle_hot_variable: [7, 500, 30],
  facebook_daily_share: [
    [2, 300],
    [1002, 5],
  ],
  facebook_like_reward: [
    [2, 500],
    [1002, 10],
  ],
  invited_reward: [
    [2, 600],
    [1001, 30],
  ],
  mail_auto_show_limit: 30,
  mail_auto_reward_delete: 10,

  // PvP, team-ups and capture

  /**
   * Arena-ticket maximum (goods 1006) before the privilege-card bonus; automatic box opening set to stop on tickets
   * stops at this count.
   */
  pvp_ticket_max: 3,
  /** Price of each successive arena-ticket purchase, read by purchases made; its length caps the purchases. */
  pvp_ticket_price: [40, 80, 120, 160, 200],
  /** Reward list [goods id, count] of an arena win (also shown after a farm fight). */
  pvp_win_reward: [
    [1002, 2],
    [1001, 10],
  ],
  /** Number put into the matching text (language 300101) of team dungeons. */
  max_match_time: 15,
  /** Reward list of a grading match of the cross-server competition. */
  cross_pvp_grading_match_reward: [
    [12, 5],
    [1001, 20],
  ],
  /** Grading matches of the cross-server competition (shown as left/total). */
  cross_pvp_grading_match_time: 10,
  /** Competition tickets (goods 1037) shown as the maximum. */
  cross_pvp_battle_max: 5,
  /** Reward list of a normal cross-server competition battle. */
  cross_pvp_battle_reward: [
    [12, 5],
    [1001, 20],
  ],
  /** Price of each successive competition-ticket purchase, read by purchases made; its length caps the purchases. */
  cross_pvp_ticket_price: [30, 60, 150, 400, 800],
  /** Captives a master may hold. */
  capture_slave_limit: 5,
  /** Seconds; cap of the accumulated captive reward time. */
  capture_slave_reward_limit: 28800,
  /** Seconds of accumulated captive time from which the reward can be collected. */
  capture_slave_collecttime: 300,
  /** Hours a capture help request shared in chat stays valid. */
  capture_slave_help_time: 24,
  /** Highest cleared team-dungeon level from which sweeping is possible. */
  mopping_unlock_lvl: 6,

  // Applied by the server; the client shows none of these.
  pvp_s: [1.3, 0],
  pvp_k: 30,
  pvp_initial_score: 1000,
  pvp_auto_add_num: 3,
  pvp_score_change_range: [-30, 30],
  pvp_match_range: [100, 52, -50],
  pvp_season_duration: 7,
  pvp_refresh_interval: 5,
  pvp_attribute: [
    [1010, 600],
    [1011, 100],
  ],
  robot_skill: [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009],
  robot_pet: [2101, 2102, 2201, 2202, 2301, 2302, 2401, 2402, 2501, 2502, 2601, 2602, 2701, 2702],
  robot_equipment_quailty: [1, 3],
  cross_pvp_grading_match_num: 5,
  cross_pvp_initial_score: 1000,
  cross_pvp_s: [1.3, 0],
  cross_pvp_k: 30,
  cross_pvp_score_change_range: [-30, 30],
  cross_pvp_battle_win_ratio: 0.8,
  cross_pvp_battle_lose_ratio: 0.8,
  cross_pvp_top_id: 10001,
  cooss_pvp_no_robot: 10000,
  pvp_page_limit: 25,
  capture_slave_research: [60, 3],
  capture_slave_enemy: [7, 20],
  capture_slave_free_time: 168,
  capture_slave_reward_rate: 1000,
  capture_slave_output_time: 600,
  capture_slave_cd: 24,

  // Guild, guild bosses, guild war and walkable scenes

  /** [goods id, cost] of each donation, read by donations made; its length is the number of donations. */
  guild_donate_cost: [
    [2, 0],
    [2, 20],
    [2, 40],
    [2, 60],
    [2, 100],
  ],
  /** Reward list [goods id, count] shown for a donation. */
  guild_donate_reward: [
    [1002, 1],
    [8, 100],
    [7001, 100],
  ],
  /** [[goods id, count]] of founding a guild. */
  create_guild_cost: [[2, 2000]],
  /** [shortest, longest] guild name length. */
  guild_name_length: [1, 14],
  /** [shortest, longest] guild (and guild-war) notice. */
  guild_notice_length: [1, 100],
  /** [[goods id, count]] of renaming a guild. */
  change_guild_name_cost: [[2, 2000]],
  /** Level choices for the guild's application level limit. */
  guild_apply_level_limit: [0, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100],
  /**
   * [not read, key count]: guild-boss keys (goods 7002) from which the key red dot shows and the refill countdown
   * hides.
   */
  league_solo_chapter_recover: [28800, 2],
  /** [[goods id, count]] of changing the guild flag. */
  change_guild_flag_cost: [[2, 1500]],
  /**
   * [flag shape id, sprite name prefix] (suffixes "_1", "_2", "_3" in the guild-flag atlas); a random flag picks from
   * it.
   */
  guild_flag_shape: [
    [1, "flag01"],
    [2, "flag02"],
    [3, "flag03"],
    [4, "flag04"],
    [5, "flag05"],
    [6, "flag06"],
    [7, "flag07"],
    [8, "flag08"],
    [9, "flag09"],
    [10, "flag10"],
    [11, "flag11"],
  ],
  /** Flag shape colour ids. */
  guild_flag_color: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20],
  /** [flag design id, sprite name]. */
  guild_flag_design: [
    [1, "flag_shape01"],
    [2, "flag_shape02"],
    [3, "flag_shape03"],
    [4, "flag_shape04"],
    [5, "flag_shape05"],
    [6, "flag_shape06"],
    [7, "flag_shape07"],
    [8, "flag_shape08"],
  ],
  /** Flag design colour ids. */
  guild_flag_design_color: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20],
  /** [lowest, highest] offset of the design on the flag; a random flag draws within ±the highest. */
  guild_flag_moving_range: [-50, 50],
  /** [smallest, largest] design scale, as factors of the icon width. */
  guild_flag_design_size: [0.5, 1.5],
  /** [editor tab, language id of its title] for the four flag editor tabs. */
  guild_flag_scroll_view: [
    [1, 999100022],
    [2, 999100023],
    [3, 999100024],
    [4, 999100025],
  ],
  /** Help rewards per day; at this count no more help is rewarded. */
  guild_help_reward_limit: 10,
  /** Seconds; a server countdown larger than the last one by more than this starts a new guild dice game. */
  quiz_dice_time: 20,
  /** Default flag: [shape, shape colour, design, design colour]. */
  guild_flag_default: [11, 1, 2, 3],
  /** Width and height of a treasure box's pick-up rectangle in the walkable scenes. */
  treasure_hunt_range: 100,
  /** Seconds of picking up a treasure box (0.16 added per tick). */
  treasure_hunt_pick_time: 5,
  /** Guild members needed to sign up for the guild war (shown as members/needed). */
  familybattle_signup_condition: 20,
  /** [image name, language id] pages of the guild-war guide. */
  familybattle_guidance: [
    ["gvg_guidance_1", 999100034],
    ["gvg_guidance_2", 999100035],
    ["gvg_guidance_3", 999100036],
    ["gvg_guidance_4", 999100037],
    ["gvg_guidance_5", 999100038],
    ["gvg_guidance_6", 999100039],
    ["gvg_guidance_7", 999100040],
  ],
  /** Reward list shown in the guild-war season details. */
  familybattle_battle_season_rewardview: [
    [170052, 1],
    [170053, 1],
    [250011, 1],
    [200001, 1],
    [210, 1],
    [1025, 20],
    [1024, 100],
    [2, 5000],
    [1, 500000],
  ],

  // Applied by the server; the client shows none of these.
  guild_daily_donate: 1000,
  league_gve_chapter_time: [
    [12, 5, 0],
    [19, 25, 0],
  ],
  league_gve_chapter_time_limit: 600,
  league_gve_chapter_buff: [
    [1010, 500, -1],
    [1011, 500, -1],
  ],
  guild_change_leader_time: 172800,
  league_gve_chapter_count_down: 5000,
  quiz_start_time: [[19, 5, 0]],
  quiz_gap_time: 30,
  quiz_answer_time: 25,
  quiz_answer_score: 1,
  quiz_first_answer_score: 1,
  quiz_question_num: 10,
  quiz_answer_reward: [[7001, 150]],
  quiz_rank_reward: [
    [
      1,
      [
        [1001, 150],
        [7001, 500],
      ],
    ],
    [
      2,
      [
        [1001, 100],
        [7001, 400],
      ],
    ],
    [
      3,
      [
        [1001, 80],
        [7001, 300],
      ],
    ],
    [
      4,
      [
        [1001, 50],
        [7001, 200],
      ],
    ],
    [
      5,
      [
        [1001, 50],
        [7001, 200],
      ],
    ],
    [
      6,
      [
        [1001, 20],
        [7001, 100],
      ],
    ],
  ],
  quiz_player_limit: 3,
  guild_help_time: [100, 30],
  guild_help_reward: [[7001, 50]],
  quiz_dice_reward: [
    [3, [[7001, 300]]],
    [4, [[7001, 200]]],
    [5, [[7001, 150]]],
    [6, [[7001, 100]]],
    [7, [[7001, 80]]],
    [8, [[7001, 60]]],
    [9, [[7001, 50]]],
    [10, [[7001, 50]]],
    [11, [[7001, 50]]],
    [12, [[7001, 50]]],
    [13, [[7001, 60]]],
    [14, [[7001, 80]]],
    [15, [[7001, 100]]],
    [16, [[7001, 150]]],
    [17, [[7001, 200]]],
    [18, [[7001, 300]]],
  ],
  quiz_rank_reward_leader: [
    [
      1,
      [
        [8, 5000],
        [160001, 1],
      ],
    ],
    [2, [[8, 4000]]],
    [3, [[8, 3000]]],
    [4, [[8, 2000]]],
    [5, [[8, 2000]]],
    [6, [[8, 1000]]],
  ],
  guild_scene_walk_speed: 150,
  treasure_hunt_time: [[19, 0, 0]],
  treasure_hunt_points: [
    [150, 200],
    [400, 200],
    [650, 200],
    [900, 200],
    [1150, 200],
    [150, 400],
    [400, 400],
    [650, 400],
    [900, 400],
    [1150, 400],
    [150, 600],
    [400, 600],
    [650, 600],
    [900, 600],
    [1150, 600],
    [150, 800],
    [400, 800],
    [650, 800],
    [900, 800],
    [1150, 800],
  ],
  treasure_hunt_exist_time: 60,
  familybattle_onebattle_time: 60,
  quiz_rank_reward_exp: [
    [1, 5000],
    [2, 4000],
    [3, 3000],
    [4, 2000],
    [5, 2000],
    [6, 1000],
  ],
  quiz_rank_reward_topleader: [[160001, 1]],
  quiz_dice_range: [1, 6],
  familybattle_nullenemy_reward: [
    [7003, 3500],
    [1017, 300],
    [1021, 30],
    [103, 10],
    [2, 5000],
    [1001, 5000],
    [1, 150000],
  ],
  familybattle_detail_time: [
    [2, 21600],
    [3, 64800],
    [4, 68400],
    [5, 7200],
    [6, 7200],
    [7, 3600],
    [8, 68400],
    [9, 3600],
    [10, 7200],
    [11, 7200],
    [12, 68400],
    [13, 3600],
    [14, 7200],
    [15, 179700],
  ],
  familybattle_reset_rule: [[[0, 30], 3], [31, 99999], 8],
  league_solo_chapter_chest_level: [40, 80, 100],
  league_solo_chapter_rare_chest_rate: 100,
  guild_scene_player_num: 20,
  guild_scene_min_fps: 30,
  league_gve_chapter_participate_time: 120,
  familybattle_nullenemy_selfpoint_reward: 150,
  familybattle_nullenemy_familypoint_reward: 3500,

  // Marriage

  /** Price of one firework item (goods 1107) in its price goods; a purchase costs this times the count. */
  wedding_active_cost: 5,
  /** Flowers that may be bought (shown as owned/limit). */
  familiarity_gift_buy_limit: 10,

  // Applied by the server; the client shows none of these.
  attach_level_limit: 103,
  marry_level_limit: 204,
  divorce_favorability_remain: 999,
  wedding_pre_time: 30,
  wedding_time_openday: 7,
  wedding_out_time: 3,
  wedding_cheers_cd: 30,
  wedding_cheers_auto_time: 5,
  wedding_active_reward_time: 3,
  wedding_active_time: 60,
  wedding_active_reward_max: 3,
  divorce_cost: 3000,
  divorce_time: 24,
  marry_cd: 168,
  wedding_active_add: 10,
  familiarity_gift_message: 41,
  wedding_time_limit: 60,
  marry_invite_cd: 60,
  wedding_begin_limit: 5,
  wedding_tri_reward: [
    [170066, 1],
    [190042, 1],
  ],

  // Payments, ads and game centre

  /**
   * 1: ad offers play a rewarded video (the no-ads privilege claims directly) and ad buttons show the video icon; 0:
   * ad offers are claimed without a video, the icon is hidden and no-ads offers count as owned; set to 0 at login for
   * server-list types 4, 5 and 6.
   */
  ads_icon_is_show: 1,
  /** Seconds until the floating ad icon goes away. */
  float_ads_disappear_times: 20,
  /** Reward list shown in the game club forum panel. */
  forum_first_reward: [
    [1, 300],
    [2, 50],
  ],
  /**
   * Counter values at which the first-recharge reward pop-up is queued; the counter, per role and recharge gift, is
   * stored in local storage as "#%s#%s" (gift id, count).
   */
  bundle_pop_gap: [2, 6, 12, 20, 30],
  /** Reward list of the short-video platform entrance view. */
  douyin_entrance_reward: [
    [2, 50],
    [1002, 5],
  ],

  // Applied by the server; the client shows none of these.
  pay_mall_tab: [
    [0, 999100005],
    [1, 999100006],
    [2, 999100007],
    [3, 999100008],
  ],
  pay_mall_tab_content: [
    [1, [14, 15, 16, 17, 18, 19]],
    [2, [20, 21, 22, 23, 24, 25, 26]],
  ],
  daily_turntable_times: 5,
  turntable_cd: 300,
  gamecentre_mario_reward: [
    [2, 150],
    [1002, 5],
  ],
  gamecentre_compose_reward: [
    [2, 150],
    [1002, 5],
  ],
  gamecentre_breakthrough_reward: [
    [2, 150],
    [1002, 5],
  ],
  gamecentre_towerdefence_reward: [
    [2, 150],
    [1002, 5],
  ],
  gamecentre_snake_reward: [
    [2, 150],
    [1002, 5],
  ],
  gamecentre_hide_reward: [
    [2, 150],
    [1002, 5],
  ],
  gamecentre_swallow_reward: [
    [2, 150],
    [1002, 5],
  ],
  bundle_push_level: [
    [1, 0, 170],
    [2, 171, 330],
    [3, 331, 670],
    [4, 671, 1690],
    [5, 1691, 3290],
    [6, 3291, 99999999],
  ],
  server_type: [
    [1, "EST-EN"],
    [2, "EST-ES"],
    [3, "EST-PT"],
    [4, "EU-EN"],
    [5, "EU-DE"],
    [6, "EU-FR"],
    [7, "EU-TR"],
    [8, "EU-RU"],
  ],
  thirdway_channel: Array.from({ length: 122 }, (_, i) => 1001 + i),
  push_default_level: 1,
  third_pay_week_reward: [
    [2, 500],
    [1002, 10],
  ],
  third_pay_open: 20,
  prepaid_rebate: [
    [0.99, [2, 20]],
    [4.99, [2, 100]],
    [9.99, [2, 200]],
    [19.99, [2, 400]],
    [49.99, [2, 1000]],
    [99.99, [2, 2000]],
    [299.99, [2, 6000]],
    [499.99, [2, 10000]],
  ],
  language_webtopup: [["ru", 25]],

  // Farm and car park

  /** Minutes; a parked car earns for at most this long. */
  park_time_limit: 480,
  /** [[goods id, rate]]: the second income line of a parked car. */
  park_exp_rate: [[202, 10]],
  /** [lowest, highest] tax the owner may set. */
  park_management_cost: [5, 20],
  /** [goods id of the experience book, experience per book]. */
  park_exp_book_num: [203, 2000],
  /**
   * [["coin", per-10000], ["exp", per-10000], ["spec", per-10000]] bonuses of the public car park (the third shown as
   * a percentage).
   */
  park_public_buff: [
    ["coin", 5000],
    ["exp", 5000],
    ["spec", 2000],
  ],
  /**
   * Spaces per floor of the public car park (the floor of a space is its position divided by this, taken up to the
   * next whole number).
   */
  park_public_each_num: 10,

  // Applied by the server; the client shows none of these.
  farm_steal_research: [300, 3],
  farm_steal_enemy: [
    [7, 5],
    [3, 20],
  ],
  farm_dairy_quantity: 10,
  farm_pvp_quantity: 10,
  farm_steal_max: 1,
  farm_ai_level: [18, 100],
  farm_ai_level_gap: 5,
  park_interval_limit: 3,
  park_mount_limit_time: 720,
  park_mount_limit_rate: 50,
  park_num: 4,
  park_mount_limit: 5,
  park_steal_rate: 0.2,
  park_defend_power_limit: 0.2,
  park_owner_reward: 5,
  park_initial_design: [
    [1, 10001],
    [2, 20001],
    [3, 30001],
    [4, 40001],
  ],
  park_languge: [300114, 300115, 300116],
  park_public_num: 5,
  park_pixel: 50,
  park_steal_limit: 100,
  park_auto_time: 24,
  park_cross_cd: 5,

  // Activities and events

  /** [activity type, [goods id, count]] spent per single draw of the carnival draw events. */
  mount_draw_expend: [
    [5, [1018, 1]],
    [15, [1018, 1]],
    [16, [1018, 1]],
    [17, [1018, 1]],
    [19, [1028, 1]],
    [30, [1034, 1]],
    [38, [1040, 1]],
    [46, [1055, 1]],
    [53, [1058, 1]],
    [2004, [1028, 1]],
    [5002, [1911, 1]],
    [4004, [1155, 1]],
    [115, [1145, 1]],
    [4005, [1403, 1]],
  ],
  /** [activity type, [goods id, count]] given with each draw. */
  mount_draw_reward: [
    [30, [1036, 1]],
    [38, [1042, 1]],
    [46, [1057, 1]],
    [53, [1060, 1]],
    [5002, [1913, 1]],
    [4004, [1153, 1]],
    [115, [1146, 1]],
    [117, [1146, 1]],
    [4005, [1404, 1]],
  ],
  /**
   * [activity type, language id of its rules text] shown by the rules button; the last pair with a matching type
   * wins; none shows nothing.
   */
  LIMITED_RANK_SYSTEM_DETAILS: [
    [5, 103556],
    [6, 103033],
    [7, 103032],
    [8, 103031],
    [9, 103030],
    [10, 103555],
    [11, 103172],
    [12, 103173],
    [13, 103174],
    [14, 103175],
    [15, 103556],
    [16, 103556],
    [17, 103556],
    [18, 104030],
    [19, 300162],
    [30, 103556],
    [38, 103556],
    [46, 201124],
    [53, 201213],
    [56, 201213],
    [69, 300060],
    [56, 300142],
    [72, 201666],
    [73, 201662],
    [2004, 103556],
    [80, 400159],
    [81, 400160],
    [5002, 999300157],
    [4004, 600000098],
    [70, 201652],
    [120, 104402],
    [123, 104406],
    [115, 400584],
    [117, 400580],
    [118, 400582],
    [112, 400599],
    [113, 400581],
    [1010, 301520],
    [1011, 301521],
    [4005, 600000434],
  ],
  /** [points each partner needs, reward list] of the couple pass's limited reward. */
  tanabata_battlepass_limited_reward: [200, [[1008, 50]]],
  /** Three poster items [title text id, goods id]. */
  schoolopen_poster_show: [
    [999100041, 1014],
    [999100042, 40004],
    [999100043, 2026],
  ],
  /** [[goods id, count]] of a job reset in the strategy event. */
  strategy_activity_reset_job_cost: [[1038, 100]],
  /** Per battle-pass id, its special milestones [milestone, total pass experience needed, [goods id, count]]. */
  autumn_panghong_gift: [
    [
      6,
      [
        [1, 100, [2, 100]],
        [2, 200, [1017, 300]],
        [3, 300, [9, 500]],
        [4, 400, [1041, 3]],
        [5, 520, [29171, 1]],
      ],
    ],
    [
      11,
      [
        [1, 100, [2, 100]],
        [2, 200, [1017, 300]],
        [3, 300, [9, 500]],
        [4, 400, [1059, 3]],
        [5, 520, [29181, 1]],
      ],
    ],
    [
      15,
      [
        [1, 100, [2, 300]],
        [2, 200, [1017, 300]],
        [3, 300, [9, 1000]],
        [4, 400, [1912, 3]],
        [5, 520, [20211, 10]],
      ],
    ],
    [
      31,
      [
        [1, 100, [2, 300]],
        [2, 200, [1017, 300]],
        [3, 300, [9, 1000]],
        [4, 400, [1154, 3]],
        [5, 520, [2, 500]],
      ],
    ],
    [
      30,
      [
        [1, 100, [2, 600]],
        [2, 200, [1017, 300]],
        [3, 300, [9, 1000]],
        [4, 400, [1149, 3]],
        [5, 520, [29321, 3]],
      ],
    ],
    [
      19,
      [
        [1, 30, [2, 600]],
        [2, 60, [1017, 300]],
        [3, 90, [9, 1000]],
        [4, 120, [1008, 100]],
        [5, 150, [1024, 3]],
      ],
    ],
  ],
  /** Attribute ids shown on the strategy event's character panel. */
  strategy_activity_display_attr: [1002, 1001, 1024, 1003, 1016, 1017, 1023, 1004, 1008, 1012],
  /** Reward list of the strategy event's timed supply. */
  strategy_activity_basic_supply: [[1038, 10]],
  /** Reward list of finishing the mid-autumn hidden-icon find. */
  autumn_search_complete_reward: [
    [1040, 10],
    [1008, 200],
    [1017, 200],
    [2, 1500],
  ],
  /** [goods id, daily cap] of the slingshot energy; the cap is read. */
  autumn_strength_dailycap: [1043, 10],
  /** Cards that may be gifted per day. */
  autumn_card_dailygift: 2,
  /** Cards that may be asked for per day. */
  autumn_card_dailyask: 2,
  /** Target config id that shows the boss hit-point bar instead of the normal one in the slingshot games. */
  autumn_stage_pass_condition: 6,
  /** Seconds a card request stays valid (shown in hours). */
  autumn_card_validity_period: 36000,
  /** [image name, language id] pages of the slingshot guide. */
  autumn_shot_guidance: [
    ["autumn_guidance_1", 999100044],
    ["autumn_guidance_2", 999100045],
    ["autumn_guidance_3", 999100046],
    ["autumn_guidance_4", 999100047],
    ["autumn_guidance_5", 999100048],
    ["autumn_guidance_6", 999100049],
    ["autumn_guidance_7", 999100050],
  ],
  /** [[goods id, count]]: the seven-day trial's final reward. */
  sevendaytask_final_reward: [[2008, 1]],
  /** [goods id, count] of the final reward shown in the seven-day trial task view. */
  seven_trial_reward: [2082, 1],
  /** [image name, language id] pages of the seven-day trial slingshot guide. */
  seven_trial_guidance: [
    ["seven_trial_guidance_1", 400190],
    ["seven_trial_guidance_2", 400191],
    ["seven_trial_guidance_2", 400192],
    ["seven_trial_guidance_3", 400193],
    ["seven_trial_guidance_4", 400194],
  ],
  /** Reward list of the reverse war's timed supply. */
  reversion_war_basic_supply: [[1086, 20]],
  /** [image name, language id] pages of the light-show guide. */
  yinghua_lightshow_guidance: [
    ["yinghua_guidance_1", 999300153],
    ["yinghua_guidance_2", 999300154],
    ["yinghua_guidance_3", 999300155],
    ["yinghua_guidance_4", 999300156],
  ],
  /** [activity type, reward list] of finishing a find event. */
  act_search_complete_reward: [
    [
      5003,
      [
        [1001, 500],
        [1008, 100],
        [1017, 200],
        [2, 1000],
      ],
    ],
    [
      94,
      [
        [2, 500],
        [1001, 500],
        [1008, 200],
        [1017, 200],
      ],
    ],
    [
      112,
      [
        [1148, 15],
        [1008, 200],
        [1017, 200],
        [2, 1000],
      ],
    ],
  ],
  /** [image name, language id] pages of the mining game guide. */
  msqql_guidance: [
    ["msqql_guidance01", 700000057],
    ["msqql_quidance02", 700000058],
    ["msqql_guidance03", 700000059],
    ["msqql_guidance04", 700000060],
    ["msqql_guidance05", 700000061],
    ["msqql_guidance06", 700000062],
  ],
  /** Points per passed obstacle in the flappy frog game. */
  space_frog_get_score: 1,
  /** [x, y] start position of the frog. */
  space_frog_origin_location: [100, 400],
  /** Fall acceleration: the vertical speed drops by this per second. */
  space_frog_g: 25,
  /** Vertical speed set by a tap. */
  space_frog_click_speed: 12,
  /** [lowest, highest] tilt angle in degrees, reached at the lowest and highest speed. */
  space_frog_incline_limit: [-45, 45],
  /** [lowest, highest] vertical speed; the speed never falls below the lowest. */
  space_frog_speed_limit: [-20, 12],
  /** [image name, language id as text] pages of the whack-a-mole guide. */
  datang_mole_guidance: [
    ["dadishuzhiyin01", "400614"],
    ["dadishuzhiyin02", "400615"],
    ["dadishuzhiyin03", "400616"],
    ["dadishuzhiyin04", "400617"],
  ],
  /** [image name, language id as text] pages of the flappy frog guide. */
  frog_guidance: [
    ["flappybirdzhiyin01", "799000628"],
    ["flappybirdzhiyin02", "799000629"],
    ["flappybirdzhiyin03", "799000630"],
  ],
  /** [activity type, [goods id, count]] spent per golden egg. */
  break_gold_egg_expend: [
    [81, [1089, 1]],
    [1007, [1142, 1]],
    [117, [1148, 1]],
    [3002, [1142, 1]],
  ],
  /** Golden-egg floor from which a whole floor can be broken at once. */
  one_click_break_gold_egg: 16,

  // Applied by the server; the client shows none of these.
  strategy_activity_monster_score: [
    [3, 10],
    [4, 50],
    [5, 100],
  ],
  strategy_activity_time_score: 30,
  strategy_activity_supply_cd: 14400,
  autumn_strength_dailygift: [
    [12, 0, 0],
    [1043, 10],
  ],
  ask_sweet_success_pro: [7500, 2500, 0],
  ask_sweet_get_num: [
    [[[1060, 1]], 4000],
    [
      [
        [1060, 1],
        [1058, 1],
      ],
      2000,
    ],
    [[[1060, 2]], 3000],
    [[[1060, 3]], 1000],
  ],
  ask_sweet_ads_buff: [
    [1001, 5000],
    [1002, 5000],
    [1024, 5000],
  ],
  slumber_party_boss_hp_reduce: 18800,
  seven_trial2_reward: [2103, 1],
  reversion_war_num: 10,
  reversion_war_supply_cd: 14400,
  catch_success_pro: [7500, 2500, 0],
  catch_get_num: [
    [[[1153, 2]], 5000],
    [[[1153, 3]], 4000],
    [[[1153, 5]], 1000],
  ],
  catch_ads_buff: [
    [1001, 5000],
    [1002, 5000],
    [1024, 5000],
  ],
  monopoly_best_grid: 5,
  monopoly_dice: [12, 30, 7200],
  monopoly_currency: [[1401, 150]],
  monopoly_store_city: [19, 20],
  trading_card_dailyget: 2,
  trading_card_dailworld_gift: 2,
  trading_card_dailworld_ask: 2,
  trading_card_validity_period: 36000,
  break_gold_egg_guarantee: Array.from({ length: 150 }, (_, i) => [i ? 20 * (i + 1) : 25, [2, 100]] as const),
  break_gold_egg_guarantee2: [
    [
      1007,
      ...[1098, 30027, 40009].map(
        (id, n) => [id, Array.from({ length: 30 }, (_, i) => 50 * (i + 1) + 10 * n)] as const,
      ),
    ],
  ],
  act_share_text: [
    [80, 202028],
    [102, 204038],
    [1016, 204038],
  ],
} as const

/** Widens literal types to `number` and `string`. Lists of mixed types stay tuples. */
type Widened<T> = T extends number
  ? number
  : T extends string
    ? string
    : T extends readonly number[]
      ? readonly number[]
      : T extends readonly string[]
        ? readonly string[]
        : T extends readonly (readonly unknown[])[]
          ? readonly Widened<T[number]>[]
          : { readonly [I in keyof T]: Widened<T[I]> }

type Values = { readonly [Key in keyof typeof values]: Widened<(typeof values)[Key]> }

export const ConfigGlobal: Omit<Values, "ads_icon_is_show"> & { ads_icon_is_show: number } = { ...values }
