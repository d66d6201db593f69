#include "tutorial/training/coach/CaddyTipDef.h"

#include "core/strings/ZuzuStrings.h"
#include "data/JexResources.h"
#include "engine/data/FindFirst.h"
#include "engine/files/PackagedRecord.h"

void CaddyTipDef::Tip::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("stringId", stringId);
}
void CaddyTipDef::Fields(XmlFields& f) { f.List(nullptr, "tip", tips); }

CaddyTipDef CaddyTipDef::Load() {
  constexpr const char* path = "FTE/CaddyTips";
  return Resources::ParseRecord<CaddyTipDef>(path, JexResources::Load(path).value());
}

std::string CaddyTipDef::LabelForTip(int tip) const {
  const Tip* found = FindFirst(tips, &Tip::id, std::to_string(tip));
  return found ? ZuzuStrings::TapOrClick(StringTable::GetString(found->stringId)) : "";
}
