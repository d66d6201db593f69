#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "engine/ui/templates/Template.h"
#include "menu/TopHomeMenuPanel.h"
#include "shop/promotions/TopHomeMenuBillboard.h"

// Base class of the commands behind the cards on the home screen. A command with nothing to show ends at once.
// Otherwise the card stays until it expires or its anchor is destroyed.
template <class T>
class BillboardCommand : public TypedBaseCommand<T> {
 public:
  static Ref<T> Create(BaseCommand* parent, TopHomeMenuPanel* menuPanel, GameObject* anchor) {
    const Ref<T> command = TypedBaseCommand<T>::Create(parent);
    command->menuPanel = menuPanel;
    command->anchor = anchor;
    return command;
  }

  std::function<void(const DeepLinkPtr&)> onButtonPush;

 protected:
  void AddCard(const Ref<TopHomeMenuBillboard>& prefab) {
    RemoveCard();
    entry = this->Own(Instantiate(prefab, anchor));
    entry->button->onClick.Add(this, [this](GameObject*) { OnClick(); });
  }
  void RemoveCard() {
    if (entry) entry->gameObject->Destroy();
  }
  virtual void OnClick() {}
  void Go(const DeepLinkPtr& link) const {
    if (link && onButtonPush) onButtonPush(link);
  }

  Weak<TopHomeMenuPanel> menuPanel;
  Weak<GameObject> anchor;
  Ref<TopHomeMenuBillboard> entry;
};
