#pragma once
#include "social/friends/FriendsCommand.h"
#include "ui/BasePanel.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

struct FriendData;

// A page of the friends screen. It lasts until the screen destroys it, and what it has opened goes with it.
class FriendsPageCommand : public BaseCommand {
 public:
  template <class Page>
  static Ref<Page> Create(FriendsCommand* screen) {
    auto page = CreateAs<Page>(screen);
    page->friendsCommand = screen;
    return page;
  }

 protected:
  virtual Routine Open() = 0;  // The page stays when this has ended.

  template <class Panel>
  Ref<Panel> OwnPage(Ref<Panel> panel) {
    pagePanel = OwnPanel(this, panel);
    return panel;
  }
  Covered CoverScreen() const;  // the page and the tabs

  // Shows a profile instead of the screen. Returns false if another profile is already open.
  enum class Header { Suspended, Running };
  RoutineOf<bool> ShowProfile(std::string userId, Header header = Header::Suspended);
  void OnProfile(const std::shared_ptr<FriendData>& player);

  Weak<FriendsCommand> friendsCommand;

 private:
  void OnRun() final { StartCoroutineWithSuspend(Open()); }
  void Destroyed() final { ResumeMany({suspendedHeader}); }

  Ref<BasePanel> pagePanel;
  Weak<BaseCommand> suspendedHeader;
  bool isProfileOpen = false;
};
