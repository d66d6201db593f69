#pragma once
#include "menu/links/NotBuiltFeature.h"
#include "shop/promotions/BonusMenuDeepLink.h"

// Daily rewards, goals, achievements and what else there is to collect.
class BonusMenuCommand final : public TypedBaseCommand<BonusMenuCommand> {
 public:
  enum class CommandResult { Back, DeepLink };

  static Ref<BonusMenuCommand> Create(BaseCommand* parent, const BonusMenuDeepLink& /*link*/) {
    return TypedBaseCommand::Create(parent);
  }

  CommandResult result = CommandResult::Back;
  DeepLinkPtr deepLinkTo;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "the bonus menu"); }
};
