#pragma once
#include "engine/data/XmlFields.h"

// What the caddie can say about a shot, by numbers.
struct CaddyTipDef {
  static constexpr const char* XmlName = "caddyTips";
  struct Tip {
    std::string id, stringId;
    void Fields(XmlFields& f);
  };
  std::vector<Tip> tips;

  void Fields(XmlFields& f);
  static CaddyTipDef Load();               // the packaged list
  std::string LabelForTip(int tip) const;  // empty when there is none of that number
};
