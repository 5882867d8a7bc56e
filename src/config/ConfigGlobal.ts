/**
 * Tuning values that are part of the program: costs, limits, times, id lists. Times are in seconds and shares in parts
 * of 10000 unless a comment says otherwise. Values below "Not read by the client" are rules of the server; the local
 * world reads some of them. All values are constant except `ads_icon_is_show`, which the login sets.
 */
const values = {
  // Character, attributes and jobs

  /** The attributes on the main screen and on the card of another player, in display order. */
  main_attr: [1002, 1001, 1024, 1003, 1004, 1008, 1016, 1017, 1023, 1012],
  /** The price of going back to the first job: [gtid, count]. */
  reset_job: [1022, 1],
  /** The id of the first job. Every hero starts with it, and a reset leads back to it. */
  initial_job: 1001,
  /**
   * The hero's level that each job change requires, by the number of changes so far. The last change leads to the
   * awakened job.
   */
  transfer_job_level: [15, 30, 50, 70, 100, 120],
  /** The group "Basic attributes" of attribute lists, in display order. */
  base_attr: [1002, 1001, 1024, 1003],
  /** The group "Advanced attributes" of attribute lists, in display order. */
  advanced_attr: [
    1004, 1016, 1017, 1023, 1008, 1012, 1026, 1007, 1005, 1006, 1039, 1018, 1032, 1034, 1033, 1035, 1021, 1022, 1037,
    1038, 1045, 1019, 1046, 1052, 1047, 1020, 1053, 1054, 3002, 3001, 3024, 3003,
  ],
  /** The group "Total attributes": values with all bonuses included. */
  finally_attr: [2, 1, 24, 3],
  /** The number of job changes after which each slot for passive skills is filled. Empty slots show it when tapped. */
  job_passive_skill: [1, 1, 2, 3, 4],
  /** What one awakening stone is split into: [gtid, count]. */
  jobs_wakeup_props_convert: [[1024, 20]],
  /** Names of the imprints: [`id` in `Jobs_wakeup`, text id]. */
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
  /** The price of one awakening step: [gtid, count]. */
  jobs_wakeup_cost: [[1023, 1]],
  /** The hero's level that unlocks the awakening. */
  jobs_wakeup_condition: 110,
  /** The build plans and the hero's level that unlocks them: [plan, level]. */
  suit_tab_limit: [
    [1, 0],
    [2, 60],
    [3, 80],
    [4, 100],
    [5, 110],
  ],
  /** Attributes for which the comparison of two players also lists where the values come from. */
  show_attr: [
    1004, 1016, 1017, 1023, 1008, 1012, 1026, 1007, 1005, 1006, 1039, 1018, 1032, 1034, 1033, 1035, 1021, 1022, 1037,
    1038, 1045, 1019, 1046, 1052, 1047, 1020, 1053, 1054, 3002, 3001, 3024, 3003, 2, 1, 24, 3,
  ],
  /** The group "Basic attributes" of the comparison of two players. */
  show_attr2: [2, 1, 24, 3],

  /** Attributes of a new hero. */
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
    [1038, 5000],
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

  // Not read by the client.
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

  /** The `gtid` of treasure boxes. */
  box_goods_id: 1001,
  /** Goods that shorten a waiting time: [gtid, seconds for each]. The hourglass must be the first. */
  accelerate_goods_effect: [
    [1002, 300],
    [2, 10],
  ],
  /** Additional attributes that equipment can have. Players can let automatic opening look for them. */
  high_attr: [1004, 1016, 1017, 1023, 1008, 1012, 1037],
  /** The attributes whose sums are shown for an equipment preset, in display order. */
  equip_attr: [1002, 1001, 1024, 1003, 1004, 1016, 1017, 1023, 1008, 1012, 1037],
  /** Slots whose equipment is visible on the hero. */
  equip_skin: [1, 2, 3],
  /** Names of the job types that equipment can be made for: [`type` in `Jobs`, text id]. */
  equip_type: [
    [1, 999100009],
    [2, 999100010],
    [3, 999100011],
    [4, 999100012],
    [5, 999100013],
    [6, 999100014],
    [7, 999100015],
  ],
  /** How many boxes automatic opening can open at a time: [lowest level of the treasure box, boxes]. */
  batch_auto_open_box: [
    [1, 1],
    [8, 2],
    [12, 4],
    [16, 6],
    [20, 8],
    [24, 10],
  ],
  /** The equipment presets and the hero's level that unlocks them: [preset, level]. */
  equip_tab_limit: [
    [1, 0],
    [2, 95],
    [3, 115],
  ],
  /** What unlocks the rarest equipment: [quality, day of the server, hero's level, level of the treasure box]. */
  equip_unlock_condition: [[10, 14, 110, 24]],
  /** The level of the treasure box from which its screen mentions that the rarest equipment is locked. */
  equip_unlock_condition_show: 23,
  /** Delays that the player can set before a skill is first used in a fight, in milliseconds. */
  skill_delay: [0, 500, 1000, 1500, 2000, 2500, 3000, 3500, 4000, 4500, 5000, 6000, 7000, 8000, 9000, 10000],

  // Not read by the client.
  highlight_quality: 6,
  equipment_level: [
    [-2, 500],
    [-1, 1500],
    [0, 6000],
    [1, 1500],
    [2, 500],
  ],

  // Main screen, idle rewards, mine and notices

  /** Idle rewards for the time online stop growing after this time. The client also shows it for the time offline. */
  online_reward_maxtime: 28800,
  /** The `gtid` of the ore that is found in the mine. */
  mine_ore: 1007,
  /** The `gtid` of pickaxes. */
  mine_pickaxe: 4001,
  /** The `gtid` of drills. */
  mine_drill: 4002,
  /** The `gtid` of bombs. */
  mine_bomb: 4003,
  /** Blocks with a picture behind their contents: [`id` in `Mine_grid`, sprite]. */
  mine_grid_background: [
    [104, "jy_ICON_gongdian06"],
    [105, "jy_ICON_gongdian02"],
    [106, "jy_ICON_gongdian04"],
    [107, "jy_ICON_gongdian05"],
    [108, "jy_ICON_gongdian01"],
    [109, "jy_ICON_gongdian03"],
  ],
  /** How long changes of the combat power and finds in the mine stay on the screen, in milliseconds. */
  word_stay_time: 1500,
  /** The button of the idle rewards glows after this idle time. */
  place_reward_time: 3600,
  /** The ids of the first and the last main task with which the tutorial helps inactive players. */
  task_guide_range: [8, 27],
  /** The time without a tap after which the tutorial helps with the main task. */
  task_guide_time: 20,
  /** How long automatic opening shows a piece of equipment before it is sold, in milliseconds. The client adds 500. */
  box_delay_time: 300,
  /** The time without a tap before the dark power-saving screen opens. Players can turn it off. */
  power_save_mode: 300,
  /** The idle times at which the button of the idle rewards changes its colour. */
  online_reward_stagetime: [600, 3600, 7200],
  /** Buttons of the left column that are always in its sheet (`MainSheetView`). */
  mainscene_left_iconlist_show: [
    "btnRechargeGift",
    "btnActivity",
    "btnShare",
    "btnFaceBook",
    "btnNotice",
    "btnSevenLogin",
  ],
  /** The remaining time of a maintenance at which the button "Refresh" appears. */
  refresh_appear: 900,
  /** The number of pickaxes that automatic mining needs to start. */
  mine_auto_min_num: 15,
  /** The depth from which automatic mining is free, in rows. Above it, players need a privilege card or watch an ad. */
  mine_auto_open: 10000,
  /** Buttons of the right column that are always in its sheet (`MainSheetView`). */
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

  // Not read by the client.
  paydialogue_cd: [600, 5],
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

  /** Keys of dungeons: [`ChapterType`, number to which they are refilled each day, [gtid, keys for a victory]]. */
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
  /** The time after which players can leave a duel. Replays can be left at once. */
  pvp_skip_time: 15,
  /** The shortest time between two openings of the advice after a defeat. */
  fail_cd: 600,
  /** The numbers of lost lives at which the boss in the guild's den changes its look. */
  league_solo_chapter_transform_level: [50, 80, 100],
  /** In chapters before this one, the advice opens after every defeat. */
  defeat_tips: 150,
  /** Ids in `UnitModel` of figures whose only skin is that of the hair colour. With a hat they wear none. */
  hide_bowl_cut: [1411, 1412, 1413, 1414, 1415, 1416, 1417, 1418, 1419, 1420, 1421, 1422],
  /** How long the frame rate must be low before `SimpleMode` is turned on automatically, in milliseconds. */
  fps_check_time: 3000,
  /** The highest frame rate that counts as low, in frames per second. */
  fps_check_limit: 20,
  /** The shortest time between two automatic changes to the simple mode. */
  auto_simp_mode_cd: 600,
  /** Players refuse the simple mode by turning it off within this time after an automatic change. */
  auto_simp_mode_disable_time: 600,
  /** The number of refusals after which the simple mode is no longer turned on automatically. */
  auto_simp_mode_disable_count: 2,
  /** Goods for each fight against the world boss: [gtid, count]. */
  world_boss_daily_reward: [
    [2, 150],
    [102, 1],
  ],
  /** The number of fights against the world boss that a player has each day. */
  world_boss_challenge_limit: 2,
  /** The chance of a miss in per cent is raised to this power, which is in parts of 10000. */
  miss_correct: 9000,
  /** The chance of a stun in per cent is raised to this power, which is in parts of 10000. */
  vertigo_correct: 9000,
  /** The share of a shield that counts in duels. */
  shield_correct: 4000,
  /** The share of healing that counts in duels and in fights against monsters of the realm war. */
  hp_recovery_correct: 3000,

  // Not read by the client.
  mount_chapter_bonus: [
    [100, 100],
    [50, 150],
    [0, 200],
  ],
  /** Only the last value is read: the number to which tickets for helping other teams are refilled each day. */
  legacy_team_chapter_recover: [1009, 2, 1010, 2],
  /** [least defence left, share of the reward in per cent] */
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

  /** The ids of the hero's skills, in display order. Skills that aren't released yet are hidden. */
  skill_system: [
    1001, 1002, 1003, 1004, 1006, 1007, 1005, 1008, 1009, 1011, 1014, 1015, 1012, 1019, 1036, 1020, 1023, 1024, 1044,
    1045, 1046, 1021, 1022, 1029, 1047, 1048, 1049, 1050, 1051, 1052, 1060, 1062, 1063, 1059, 1061, 1064,
  ],
  /** The number of wishes that unlocks each slot for fate cards. */
  fate_pos: [0, 20, 40, 70, 90, 120, 160, 200],
  /** Names of the qualities of fate cards: [quality, text id]. */
  fate_quality: [
    [1, 999100016],
    [2, 999100017],
    [3, 999100018],
    [4, 999100019],
    [5, 999100020],
    [6, 999100021],
  ],
  /** Frames of fate cards: [quality, sprite of the atlas "fate"]. */
  fate_quality_pos: [
    [1, "mg_ui_lvqiu"],
    [2, "mg_ui_lanpinzhidi"],
    [3, "mg_ui_zidi"],
    [4, "mg_ui_chengpinzhidi"],
    [5, "mg_ui_hongpinzhidi"],
    [6, "mg_ui_fendi"],
  ],
  /** The lowest quality at which the player must confirm that a fate card is dismantled. */
  rare_fate: 4,
  /** The prices of one wish and of ten: [wishes, [gtid, count]]. */
  fate_draw_expend: [
    [1, [1021, 1]],
    [10, [1021, 10]],
  ],
  /** The number of wishes of which at least one brings a rare fate card. */
  fate_draw_guaranteed: 20,
  /** Players who own at least this many fate cards can't make wishes. */
  fate_bag_limit: 300,
  /** Groups of fate cards from wishes: [group, text id of the title, `weights` of its rows in `Fate_draw`]. */
  fate_draw_weight: [
    [1, 999100017, 1000],
    [2, 999100018, 200],
    [3, 999100019, 45],
    [4, 999100020, 5],
  ],
  /** The loadouts of the statue, and the statue's level that unlocks them: [loadout, level]. */
  statue_tab_limit: [
    [1, 1],
    [2, 5],
    [3, 7],
  ],
  /** The number of loadouts for pets. */
  pet_tab_num: 5,
  /** The number of loadouts for skills. */
  skill_tab_num: 5,
  /** The number of loadouts for relics. */
  relic_tab_num: 5,
  /** Attributes by which gems can be filtered. */
  artifact_gem_attr: [
    1002, 1001, 1024, 2022, 2017, 2018, 1047, 1045, 1018, 1034, 1035, 1020, 1019, 1046, 1052, 2008, 2010,
  ],
  /** Levels of feathers that unlock wings, in display order: [wings, [feather, level]]. Bonus levels count. */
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
  /** Attributes of the enemy in the wing dungeon, in display order. */
  back_trial_enemy_attribute_show: [1002, 1001, 1024, 1003, 1004, 1016, 1017, 1023, 1008, 1012],
  /** The number of difficulties of the wing dungeon that are open beyond the last one completed with all stars. */
  back_trial_chapter_difficulty_dailyunlock: 1,
  /** The lowest quality of fate cards that can be set back to level 1. */
  fate_reset_quality: 5,
  /** The price of setting a fate card back to level 1: [gtid, count]. */
  fate_reset_expend: [2, 500],

  // Not read by the client.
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

  /** The price of a new name: [gtid, count]. The first change is free. */
  change_name_cost: [2, 600],
  /** The shortest and the longest name of a player, in characters. Only the second value is read. */
  name_limit: [1, 14],
  /** The price of another gender: [gtid, count]. The first choice is free. */
  change_gender_cost: [2, 10000],
  /** The tabs of the closet: [tab, text id]. */
  change_styling_tab: [
    [0, 999100001],
    [1, 999100002],
    [2, 999100003],
    [3, 999100004],
  ],
  /** The hero's level from which players can write in the chat and share things there. */
  chat_level: 10,
  /** The maximum number of messages that are kept for each conversation. */
  chat_records_number: 100,
  /** Goods that the client promises to the best customers if they contact the service desk: [gtid, count]. */
  vip_identify_reward: [
    [2, 3500],
    [103, 5],
    [1002, 30],
  ],
  /** The longest text of a post in the moments, in characters. */
  circle_text_limit: 140,
  /** The longest comment on a post in the moments, in characters. */
  circle_comment_limit: 50,
  /** The text id of the author's name on official posts. Their role id is 0. */
  circle_official_name_id: 100003,
  /** Goods for linking a guest account: [gtid, count]. */
  account_bind_reward: [
    [2, 1000],
    [1002, 10],
    [1012, 15],
  ],
  /** Goods for invited players: [number of invited players, [gtid, count]]. The number is also the reward's id. */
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

  // Not read by the client.
  vip_reward_show: [
    [40002, 0],
    [1025, 0],
    [103, 0],
  ],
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

  /** Free arena tickets are only given up to this number. A privilege card raises it. */
  pvp_ticket_max: 3,
  /** The price of each arena ticket that a player can buy on one day, in diamonds. */
  pvp_ticket_price: [40, 80, 120, 160, 200],
  /** Goods for a won arena fight: [gtid, count]. */
  pvp_win_reward: [
    [1002, 2],
    [1001, 10],
  ],
  /** How long the search for a team takes, according to the text on the screen. */
  max_match_time: 15,
  /** Goods for a fight in the grading phase of the tournament: [gtid, count]. */
  cross_pvp_grading_match_reward: [
    [12, 5],
    [1001, 20],
  ],
  /** The number of fights that each player has in the grading phase of the tournament. */
  cross_pvp_grading_match_time: 10,
  /** Free tickets for the battle phase of the tournament are only given up to this number. */
  cross_pvp_battle_max: 5,
  /** Goods for a fight in the battle phase of the tournament: [gtid, count]. */
  cross_pvp_battle_reward: [
    [12, 5],
    [1001, 20],
  ],
  /** The price of each tournament ticket that a player can buy on one day, in diamonds. */
  cross_pvp_ticket_price: [30, 60, 150, 400, 800],
  /** The maximum number of a player's captives. */
  capture_slave_limit: 5,
  /** The working time of captives after which their income stops growing. */
  capture_slave_reward_limit: 28800,
  /** The working time of captives after which their income can be collected. */
  capture_slave_collecttime: 300,
  /** How long other players can answer a call to free a captive, in hours. */
  capture_slave_help_time: 24,
  /** The level of the team dungeon that must be won before levels can be skipped for their rewards. */
  mopping_unlock_lvl: 6,

  // Not read by the client.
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
  /** [days, number of attackers] */
  capture_slave_enemy: [7, 20],
  /** In hours. */
  capture_slave_free_time: 168,
  capture_slave_reward_rate: 1000,
  capture_slave_output_time: 600,
  /** In hours. */
  capture_slave_cd: 24,

  // Guild, guild bosses, guild war and walkable scenes

  /** The price of each donation to the guild that a member can make on one day: [gtid, count]. */
  guild_donate_cost: [
    [2, 0],
    [2, 20],
    [2, 40],
    [2, 60],
    [2, 100],
  ],
  /** Goods for a donation: [gtid, count]. */
  guild_donate_reward: [
    [1002, 1],
    [8, 100],
    [7001, 100],
  ],
  /** The price of founding a guild: [gtid, count]. */
  create_guild_cost: [[2, 2000]],
  /** The shortest and the longest name of a guild, in characters. */
  guild_name_length: [1, 14],
  /** The shortest and the longest notice of a guild or its war, in characters. Only the second value is read. */
  guild_notice_length: [1, 100],
  /** The price of a new name for the guild: [gtid, count]. */
  change_guild_name_cost: [[2, 2000]],
  /** Levels that a guild can require of new members. */
  guild_apply_level_limit: [0, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100],
  /** Keys for the guild's den: [seconds until the next free key, number up to which free keys are given]. */
  league_solo_chapter_recover: [28800, 2],
  /** The price of a new flag: [gtid, count]. */
  change_guild_flag_cost: [[2, 1500]],
  /** Shapes of guild flags: [shape, name of its sprites without the ending "_1", "_2" or "_3"]. */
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
  /** The colours that a flag's shape can have. */
  guild_flag_color: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20],
  /** Emblems of guild flags: [emblem, sprite]. */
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
  /** The colours that an emblem can have. */
  guild_flag_design_color: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20],
  /** How far an emblem can be moved from the middle of the flag, horizontally and vertically, in pixels. */
  guild_flag_moving_range: [-50, 50],
  /** The smallest and the largest scale of an emblem. */
  guild_flag_design_size: [0.5, 1.5],
  /** The tabs of the flag editor: [tab, text id]. */
  guild_flag_scroll_view: [
    [1, 999100022],
    [2, 999100023],
    [3, 999100024],
    [4, 999100025],
  ],
  /** The number of times a day that a player is rewarded for helping members of the guild. */
  guild_help_reward_limit: 10,
  /** The length of the dice round after the guild's quiz. */
  quiz_dice_time: 20,
  /** The flag of a guild that hasn't chosen one: [shape, colour of the shape, emblem, colour of the emblem]. */
  guild_flag_default: [11, 1, 2, 3],
  /** The width and height of a treasure hunt's chest on the map. Players who touch it can open it. */
  treasure_hunt_range: 100,
  /** How long it takes to open a chest in a treasure hunt. */
  treasure_hunt_pick_time: 5,
  /** The number of members that a guild needs to take part in the guild war. */
  familybattle_signup_condition: 20,
  /** Pages that explain the guild war: [sprite, text id]. */
  familybattle_guidance: [
    ["gvg_guidance_1", 999100034],
    ["gvg_guidance_2", 999100035],
    ["gvg_guidance_3", 999100036],
    ["gvg_guidance_4", 999100037],
    ["gvg_guidance_5", 999100038],
    ["gvg_guidance_6", 999100039],
    ["gvg_guidance_7", 999100040],
  ],
  /** Prizes that are shown for a season of the guild war: [gtid, count]. */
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

  // Not read by the client.
  guild_daily_donate: 1000,
  /** [hour, minute, second] */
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
  /** In milliseconds. */
  league_gve_chapter_count_down: 5000,
  /** [hour, minute, second] */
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
  /** [hour, minute, second] */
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

  /** The price of a firework at a wedding. The currency is that of the firework's row in `Goods`. */
  wedding_active_cost: 5,
  /** The number of flowers that a player can buy each day. */
  familiarity_gift_buy_limit: 10,

  // Not read by the client.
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
  /** In hours. */
  divorce_time: 24,
  /** In hours. */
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

  /** 1: players watch ads for extra rewards. 0: the game has no ads and gives extra rewards at once. */
  ads_icon_is_show: 1,
  /** The balloon with an ad offer leaves after this time. */
  float_ads_disappear_times: 20,
  /** Goods for joining the game's forum: [gtid, count]. */
  forum_first_reward: [
    [1, 300],
    [2, 50],
  ],
  /** The numbers of lost fights after which the offer for a first purchase opens. */
  bundle_pop_gap: [2, 6, 12, 20, 30],
  /** Goods for opening the game from the sidebar of a short-video app: [gtid, count]. */
  douyin_entrance_reward: [
    [2, 50],
    [1002, 5],
  ],

  // Not read by the client.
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

  /** The time after which a parked mount earns no more, in minutes. */
  park_time_limit: 480,
  /** The lore that a parked mount earns: [gtid, amount per minute]. */
  park_exp_rate: [[202, 10]],
  /** The lowest and the highest tax on parked mounts, in per cent. */
  park_management_cost: [5, 20],
  /** The book that trains parked mounts: [gtid, experience for each]. */
  park_exp_book_num: [203, 2000],
  /** Bonuses on the public floors, for the income in coins, the income in lore and the chance of a find. */
  park_public_buff: [
    ["coin", 5000],
    ["exp", 5000],
    ["spec", 2000],
  ],
  /** The number of places on each public floor. Places are numbered from 1 through all floors. */
  park_public_each_num: 10,

  // Not read by the client.
  farm_steal_research: [300, 3],
  /** [days, number of thieves]. Only the first entry is read. */
  farm_steal_enemy: [
    [7, 5],
    [3, 20],
  ],
  farm_dairy_quantity: 10,
  farm_pvp_quantity: 10,
  farm_steal_max: 1,
  farm_ai_level: [18, 100],
  farm_ai_level_gap: 5,
  /** In minutes. */
  park_interval_limit: 3,
  /** In minutes. */
  park_mount_limit_time: 720,
  /** In per cent. */
  park_mount_limit_rate: 50,
  park_num: 4,
  park_mount_limit: 5,
  /** 1 is the whole. */
  park_steal_rate: 0.2,
  park_defend_power_limit: 0.2,
  /** In per cent. */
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

  /** The price of one draw, by event: [`ActivityType`, [gtid, count]]. */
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
  /** What each draw gives in addition to its prize: [`ActivityType`, [gtid, count]]. */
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
   * The rules behind an event's help button: [`ActivityType`, text id]. If a type is listed twice, the last entry
   * counts.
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
  /** A reward for couples in the partner festival: [affection that each partner needs, [gtid, count]]. */
  tanabata_battlepass_limited_reward: [200, [[1008, 50]]],
  /** The prizes on the poster of the school festival: [text id, gtid]. */
  schoolopen_poster_show: [
    [999100041, 1014],
    [999100042, 40004],
    [999100043, 2026],
  ],
  /** The price of going back to the first job in the strategy event: [gtid, count]. */
  strategy_activity_reset_job_cost: [[1038, 100]],
  /** Milestones of passes: [pass, [milestone, experience of the pass, [gtid, count]]]. */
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
  /** The attributes of the strategy event's hero, in display order. */
  strategy_activity_display_attr: [1002, 1001, 1024, 1003, 1016, 1017, 1023, 1004, 1008, 1012],
  /** Goods of the regular supplies in the strategy event: [gtid, count]. */
  strategy_activity_basic_supply: [[1038, 10]],
  /** Goods for players who have found all hidden pictures of the moon festival: [gtid, count]. */
  autumn_search_complete_reward: [
    [1040, 10],
    [1008, 200],
    [1017, 200],
    [2, 1500],
  ],
  /** The ammunition of the moon festival's slingshot: [gtid, maximum that the screen shows]. */
  autumn_strength_dailycap: [1043, 10],
  /** The `id` in `Seven_trial_unit` of the boss in slingshot games. */
  autumn_stage_pass_condition: 6,
  /** How long a friend can answer an offer or a request for a moon card. */
  autumn_card_validity_period: 36000,
  /** Pages that explain the slingshot of the moon festival: [sprite, text id]. */
  autumn_shot_guidance: [
    ["autumn_guidance_1", 999100044],
    ["autumn_guidance_2", 999100045],
    ["autumn_guidance_3", 999100046],
    ["autumn_guidance_4", 999100047],
    ["autumn_guidance_5", 999100048],
    ["autumn_guidance_6", 999100049],
    ["autumn_guidance_7", 999100050],
  ],
  /** The grand prize of the first week of tasks for new players: [gtid, count]. */
  sevendaytask_final_reward: [[2008, 1]],
  /** The grand prize of the seven-day trial: [gtid, count]. */
  seven_trial_reward: [2082, 1],
  /** Pages that explain the trial's slingshot: [sprite, text id]. */
  seven_trial_guidance: [
    ["seven_trial_guidance_1", 400190],
    ["seven_trial_guidance_2", 400191],
    ["seven_trial_guidance_2", 400192],
    ["seven_trial_guidance_3", 400193],
    ["seven_trial_guidance_4", 400194],
  ],
  /** Goods of the regular supplies in the war of reversed roles: [gtid, count]. */
  reversion_war_basic_supply: [[1086, 20]],
  /** Pages that explain the pipe puzzle: [sprite, text id]. */
  yinghua_lightshow_guidance: [
    ["yinghua_guidance_1", 999300153],
    ["yinghua_guidance_2", 999300154],
    ["yinghua_guidance_3", 999300155],
    ["yinghua_guidance_4", 999300156],
  ],
  /** Goods for players who have found all hidden pictures, by event: [`ActivityType`, [gtid, count]]. */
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
  /** Pages that explain the mining game: [sprite, text id]. */
  msqql_guidance: [
    ["msqql_guidance01", 700000057],
    ["msqql_quidance02", 700000058],
    ["msqql_guidance03", 700000059],
    ["msqql_guidance04", 700000060],
    ["msqql_guidance05", 700000061],
    ["msqql_guidance06", 700000062],
  ],
  /** Points for each gate that the frog passes. */
  space_frog_get_score: 1,
  /** The position at which the frog starts: [x, y] in pixels from the lower left corner of the field. */
  space_frog_origin_location: [100, 400],
  /** How much the frog's vertical speed falls per second, in units of 30 pixels per second. */
  space_frog_g: 25,
  /** The frog's vertical speed after a tap, in units of 30 pixels per second. */
  space_frog_click_speed: 12,
  /** The frog's steepest angles downwards and upwards, in degrees. The second value is used for both. */
  space_frog_incline_limit: [-45, 45],
  /** The frog's vertical speeds at its steepest angles, in units of 30 pixels per second. It never falls faster. */
  space_frog_speed_limit: [-20, 12],
  /** Pages that explain the hammer game: [sprite, text id]. */
  datang_mole_guidance: [
    ["dadishuzhiyin01", "400614"],
    ["dadishuzhiyin02", "400615"],
    ["dadishuzhiyin03", "400616"],
    ["dadishuzhiyin04", "400617"],
  ],
  /** Pages that explain the frog's flight: [sprite, text id]. */
  frog_guidance: [
    ["flappybirdzhiyin01", "799000628"],
    ["flappybirdzhiyin02", "799000629"],
    ["flappybirdzhiyin03", "799000630"],
  ],
  /** The price of one golden egg, by event: [`ActivityType`, [gtid, count]]. */
  break_gold_egg_expend: [
    [81, [1089, 1]],
    [1007, [1142, 1]],
    [117, [1148, 1]],
    [3002, [1142, 1]],
  ],
  /** The first floor on which all golden eggs can be smashed at once. */
  one_click_break_gold_egg: 16,

  // Not read by the client.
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
  autumn_card_dailygift: 2,
  autumn_card_dailyask: 2,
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

/** Widens literal types to `number` and `string`. Lists keep their length. */
type Widened<T> = T extends number ? number : T extends string ? string : { readonly [I in keyof T]: Widened<T[I]> }

type Values = { readonly [Key in keyof typeof values]: Widened<(typeof values)[Key]> }

export const ConfigGlobal: Omit<Values, "ads_icon_is_show"> & { ads_icon_is_show: number } = { ...values }
