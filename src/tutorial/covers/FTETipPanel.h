#pragma once
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Shows tips on several pages, which are turned by code. Nothing in the game uses it yet.
class FTETipPanel final : public BasePanel {
 public:
  void SetPage(int index);
  int NumberOfPages() const { return int(pages->Children().size()); }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeCollider); }

 private:
  Part<GameObject> pages{this, "pages"};
  Part<GameObject> closeCollider{this, "closeCollider", Optional};
  Weak<GameObject> currentPage;
};

Ref<FTETipPanel> CreateFTETipPanel();
