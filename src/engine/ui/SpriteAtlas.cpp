/*
 * Reads atlas files on first use and keeps them for the whole process, so references and entry
 * pointers stay valid. Open decodes the file's one picture and turns each named child into an
 * entry that shares the texture. When no file is found, the empty atlas is kept as well and the
 * search isn't repeated.
 */
#include "engine/ui/SpriteAtlas.h"

#include <memory>

#include "engine/draw/Texture.h"
#include "engine/files/Resources.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/templates/Attributes.h"
#include "engine/ui/templates/TemplateFile.h"

static ProcessWide<std::map<std::string, std::shared_ptr<const SpriteAtlas>>> atlases;

static SpriteAtlas::Entry Read(const TemplateNode& node, const Ref<Texture>& picture) {
  Attributes read(node);
  SpriteAtlas::Entry entry;
  entry.icon = read.Text("icon");
  entry.look = read.Text("look");
  entry.color = read.FindColor("color").value_or(colors::White);
  // The result isn't needed; asking keeps ReportUnknown from listing the name.
  read.Has("name");
  // An icon or a look takes precedence, and such an entry gets no picture.
  if (entry.icon.empty() && entry.look.empty() && picture) {
    entry.picture = picture;
    const Vector2 size(picture->Width(), picture->Height());
    auto area = read.AllUnits("area");  // measured from the upper left corner
    if (area.size() != 4) area = {0, 0, size.x, size.y};
    // Turns the area over to y up: in a picture 256 high, a top of 0 and a height of 32 give a
    // lower edge of 256 - 0 - 32 = 224.
    entry.area = Rect::FromSize({area[0], size.y - area[1] - area[3]}, {area[2], area[3]});
    if (const auto border = read.AllUnits("border"); border.size() == 4) {
      entry.left = border[0], entry.top = border[1], entry.right = border[2], entry.bottom = border[3];
    }
    if (const auto padding = read.AllUnits("padding"); padding.size() == 4) {
      // The file's order is left, top, right, bottom, so the lower left corner takes values 0 and
      // 3.
      entry.padding = {{padding[0], padding[3]}, {padding[2], padding[1]}};
    }
  }
  read.ReportUnknown();
  return entry;
}

const SpriteAtlas& SpriteAtlas::Open(const std::string& path) {
  auto& atlas = (*atlases)[path];
  if (atlas) return *atlas;
  const auto made = std::make_shared<SpriteAtlas>();
  if (const TemplateNode* file = TemplateFile::Find(path, Resources::Kind::Atlas)) {
    Ref<Texture> picture;
    if (const std::string* name = file->Find("picture")) {
      Picture pixels = Picture::Decode(Resources::FindBytes(*name, Resources::Kind::Picture).value_or(""));
      // Without a picture the atlas still loads, and its icons and looks keep working.
      if (pixels.IsEmpty()) ReportTemplateFault(*file, "can't read the picture " + *name);
      if (!pixels.IsEmpty()) picture = New<Texture>(std::move(pixels));
    }
    for (const TemplateNode& node : file->children) {
      // Children without a name are passed over, and of two with the same name the later one
      // stays.
      if (const std::string* name = node.Find("name")) made->entries[*name] = Read(node, picture);
    }
  }
  atlas = made;
  return *made;
}

const SpriteAtlas::Entry* SpriteAtlas::Find(std::string_view name) const {
  const auto found = entries.find(name);
  return found == entries.end() ? nullptr : &found->second;
}
std::vector<std::string> SpriteAtlas::Names(std::string_view prefix) const {
  std::vector<std::string> names;
  // The map is sorted, so names with the same prefix stand together and the first other name ends
  // the search.
  for (auto i = entries.lower_bound(prefix); i != entries.end() && i->first.starts_with(prefix); ++i) {
    names.push_back(i->first);
  }
  return names;
}
