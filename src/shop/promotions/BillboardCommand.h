#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "engine/ui/templates/Template.h"
#include "menu/TopHomeMenuPanel.h"
#include "shop/promotions/TopHomeMenuBillboard.h"

// What the commands of all home cards share. One that has nothing to show ends at once; the others stay until their
// time is over, and go with the place they stand in.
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
