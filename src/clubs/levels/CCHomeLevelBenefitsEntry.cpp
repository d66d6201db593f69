/*
 * Turns a club level and its benefits into labels and icons. LookOf maps a benefit's type to an
 * icon, text keys and a form for the count, and the individual entry fills itself from that. The
 * level entry creates one such entry for each benefit that is new compared with the previous
 * level.
 */
#include "clubs/levels/CCHomeLevelBenefitsEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"

namespace {
struct BenefitLook {
  const char *icon, *text;
  // The form "x{0}" turns a count of 3 into "x3", while an empty form leaves no text, which makes
  // Init hide the label. Without a secondText there is no second line.
  const char *countForm = "{0}", *secondText = nullptr;
};
}  // namespace

static BenefitLook LookOf(LevelBenefit::RewardType type) {
  using enum LevelBenefit::RewardType;
  switch (type) {
    case CourseBuilder: return {"wrench", "CC_BenefitsEntry.CourseBuilders"};
    case CCPasses: return {"ticket", "CC_BenefitsEntry.SuperPasses", "x{0}"};
    case Tournaments: return {"trophy", "CC_BenefitsEntry.XFreeTournaments", "", "CC_BenefitsEntry.XPaidTournaments"};
    case ClubXP: return {"shield", "CC_BenefitsEntry.ClubXPBonus", "{0}%"};
    case PlayerXP: return {"star-circle", "CC_BenefitsEntry.PlayerXPBonus", "{0}%"};
    case Tees: return {"flag", "CC_BenefitsEntry.EditTournamentTees", ""};
    case GreenSpeed: return {"speedometer", "benefits.GreenSpeed1", "", "benefits.GreenSpeed2"};
    case RuvizuDid: return {"ray-start-arrow", "benefits.freeruvizudid", ""};
    // Shares the return below with values outside the enum, so the function has a result for every
    // input.
    case DoraVez: break;
  }
  return {"chart-arc", "benefits.freedoravez", ""};
}

void CCHomeIndividualLevelBenefitsEntry::Init(const LevelBenefit& reward) {
  const BenefitLook look = LookOf(reward.type);
  const auto text = [](const char* key, int count) {
    return Format(StringTable::GetExpandedString(key), {ToText(count)});
  };
  benefitIcon->SetName(look.icon);
  countLabel->SetText(Format(look.countForm, {ToText(reward.count)}));
  countLabel->gameObject->SetActive(!countLabel->Text().empty());
  label1->SetText(text(look.text, reward.count));
  label2->gameObject->SetActive(look.secondText);
  // The second line has its own number, paidCount, not the count used above.
  if (look.secondText) label2->SetText(text(look.secondText, reward.paidCount));
}

void CCHomeLevelBenefitsEntry::Init(const Level* previous, const Level& level, int clubLevel) {
  levelLabel->SetText(ToText(level.id));
  // Exactly one of the two marks is on: for a club at level 5, level 5 is reached and level 6
  // locked.
  reachedMark->SetActive(clubLevel >= level.id);
  lockedMark->SetActive(clubLevel < level.id);
  membersCount->SetText(ToText(level.memberLimit));
  // A limit is shown only where it changes: 50 after 40 appears, 50 after 50 doesn't. The first
  // level has no predecessor and shows both limits.
  membersParent->SetActive(!previous || previous->memberLimit != level.memberLimit);
  officersCount->SetText(ToText(level.officerLimit));
  officersParent->SetActive(!previous || previous->officerLimit != level.officerLimit);
  for (const LevelBenefit& benefit : LevelBenefit::NewAt(level, previous)) {
    Instantiate(benefitPrefab, benefitsGrid)->Init(benefit);
  }
}
