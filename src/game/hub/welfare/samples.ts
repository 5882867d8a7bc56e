export const samples = {
  WelfareCenterView: [],
  WelfareShareView: { of: "WelfareCenterView", tab: 132 },
  WelfareBindView: { of: "WelfareCenterView", tab: 131 },
  WelfareVIPView: { of: "WelfareCenterView", tab: 133 },
  WelfareJumpView: { of: "WelfareCenterView", tab: 134 },
}
