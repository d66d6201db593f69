#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "shop/promotions/bonus/BonusMenuDeepLink.h"

class BonusMenuPanel;
class DailyBonusCommand;
struct NavHandle;

// The menu of daily rewards, goals, achievements and more. Each section is a command, and only one runs at a time.
class BonusMenuCommand final : public TypedBaseCommand<BonusMenuCommand> {
 public:
  using Section = BonusMenuDeepLink::Section;
  enum class CommandResult { Back, DeepLink };

  static Ref<BonusMenuCommand> Create(BaseCommand* parent, const BonusMenuDeepLink& link);

  void RunSection(Section section);            // no effect if the section is already active
  void Follow(const BonusMenuDeepLink& link);  // for links that arrive while the menu is open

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
  DailyBonusCommand* FindDailyBonus() const;  // null unless that section runs

  Section startSection = Section::DailyBonus;
  std::optional<Section> activeSection;  // set before its command starts, which waits for the fade
  Ref<BaseCommand> activeCommand;
  Ref<::Run> switching;
  Ref<BonusMenuPanel> bonusMenuPanel;
  std::shared_ptr<NavHandle> navHandle;
};
