#pragma once
#include "engine/data/XmlFields.h"

// The caddie's tips about a shot, by id.
struct CaddyTipDef {
  static constexpr const char* XmlName = "caddyTips";
  struct Tip {
    std::string id, stringId;
    void Fields(XmlFields& f);
  };
  std::vector<Tip> tips;

  void Fields(XmlFields& f);
  static CaddyTipDef Load();               // the packaged list
  std::string LabelForTip(int tip) const;  // empty if the id is unknown
};
