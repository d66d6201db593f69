#pragma once
#include "clubs/joining/pictures/CC_LogoEntry.h"
#include "engine/data/SerializableDictionary.h"

class Texture;

// The library of pictures for clubs, by kind: names in the order in which they are shown.
using ClubPictures = SerializableDictionary<std::string, std::vector<std::string>>;

// Lets the player choose a club's icon or banner:
//   <tiles cell="112 112" gap="12"><use file="CountryClubs/IconEntry" template="yes" field="entryPrefab"/></tiles>
class ClubPictureList final : public TemplateParts {
 public:
  enum class Kind { Icons, Banners };

  void Show(const ClubPictures& library, Kind kind);  // with the first one selected
  void ShowUploaded(Texture* picture);                // selected; replaces an earlier upload
  void Select(const std::string& logoUrl);            // an unknown picture clears the selection

  const std::string& Selected() const { return selected; }  // or `CC_LogoEntry::custom`
  std::string SelectedName() const;                         // empty for an uploaded picture: the server has it

  Event<void()> onSelected;  // only by the player

 private:
  Ref<CC_LogoEntry> Add();

  Part<GameObject> entries{this, "entries"};
  Part<CC_LogoEntry> entryPrefab{this, "entryPrefab"};

  std::vector<Ref<CC_LogoEntry>> entryList;
  std::string selected;
};
