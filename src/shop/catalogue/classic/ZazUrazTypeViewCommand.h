#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/classic/ClassicStore.h"

class ClickListener;
class ZazUrazTypePanel;

// Lets the player choose a club type, or a brand in the department of brands.
class ZazUrazTypeViewCommand final : public TypedBaseCommand<ZazUrazTypeViewCommand> {
 public:
  enum class Result { Back, Grid };
  Result result = Result::Back;

 private:
  Routine RunInternal() override;
  void SetLockInputInternal(bool isLocked) override;

  Ref<ZazUrazTypePanel> zazUrazTypePanel;
  Ref<ClickListener> clicks;
};
