#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "shop/promotions/bonus/BonusMenuDeepLink.h"

class BonusMenuPanel;
class DailyBonusCommand;
struct NavHandle;

// Daily rewards, goals, achievements and what else there is to collect. Each section is a command of its own, and one
// of them runs at a time.
class BonusMenuCommand final : public TypedBaseCommand<BonusMenuCommand> {
 public:
  using Section = BonusMenuDeepLink::Section;
  enum class CommandResult { Back, DeepLink };

  static Ref<BonusMenuCommand> Create(BaseCommand* parent, const BonusMenuDeepLink& link);

  void RunSection(Section section);            // nothing happens when it is the one that runs
  void Follow(const BonusMenuDeepLink& link);  // One that comes while the menu is open leads to its section.

  CommandResult result = CommandResult::Back;
  DeepLinkPtr deepLinkTo;

 private:
  Routine RunInternal() override;
  void ShowHeader();
  void SetHeaderLine(const std::string& text);
  Routine SwitchTo(Section section);
  void OnSectionComplete(BaseCommand* ended);
  void Follow(const DeepLinkPtr& link);
  void HandleClick(const GameObject* clicked);
  DailyBonusCommand* FindDailyBonus() const;  // when that section runs

  Section startSection = Section::DailyBonus;
  std::optional<Section> activeSection;  // also while its command waits for the fade
  Ref<BaseCommand> activeCommand;
  Ref<::Run> switching;
  Ref<BonusMenuPanel> bonusMenuPanel;
  std::shared_ptr<NavHandle> navHandle;
};
