#pragma once
#include "clubs/CountryClubMemberData.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// A row of the members' list, with two pages of columns.
class CC_MemberEntry final : public TemplateParts {
 public:
  void Init(int rowNumber, const CountryClubMemberData& member);
  void TogglePages(bool isFirstPage);

  Part<Button> button{this, "memberButton"};

 private:
  void SetColumns(const CountryClubMemberData& member);

  Part<Label> number{this, "number"};
  Part<Label> memberName{this, "memberName"};
  Part<Label> memberTitle{this, "memberTitle"};
  Part<Sprite> memberTitleSprite{this, "memberTitleSprite"};
  Part<TextureWidget> memberIcon{this, "memberIcon"};
  Part<TextureWidget> flag{this, "flag"};

  Part<GameObject> page1{this, "page1"};
  Part<Label> lastPlayed{this, "lastPlayed"};
  Part<Label> rounds{this, "rounds"};
  Part<Label> xpEarned{this, "xpEarned"};

  Part<GameObject> page2{this, "page2"};
  Part<Label> level{this, "level"};
  Part<Label> tier{this, "tier"};
  Part<Label> average{this, "average"};
  Part<Label> lowest18{this, "lowest18"};
  Part<Label> joined{this, "joined"};
};
