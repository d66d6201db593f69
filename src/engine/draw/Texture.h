#pragma once
#include <string>

#include "engine/device/MemoryInUse.h"
#include "engine/draw/CardName.h"
#include "engine/draw/Picture.h"
#include "engine/object/Object.h"

// A picture on the graphics card. It is uploaded when first drawn, so textures can be created without a display.
class Texture : public Object {
 public:
  enum class Wrap { Clamp, Repeat };
  enum class Filter { Point, Smooth, Mipmaps };
  enum class Access { CardOnly, Readable };  // readable ones keep their pixels in memory, too
  enum class Content { Colors, Data };       // data isn't premultiplied, and its fourth channel isn't alpha

  explicit Texture(Picture picture, Access access = Access::CardOnly, Content content = Content::Colors);
  ~Texture() override;

  std::string name;  // of the source file, for code that searches textures by name

  int Width() const { return width; }
  int Height() const { return height; }
  void SetWrap(Wrap to);
  void SetFilter(Filter to);  // default: Mipmaps

  const Picture* Pixels() const;    // null unless readable
  Picture ReadBack();               // from the graphics card, unless readable
  void SetPixels(Picture picture);  // of any size

  // Frees the memory now, also on the graphics card. Remaining references see the texture as destroyed.
  void Release();

  virtual bool IsSettled() const;  // unchanged since the last `Use`
  // Uploads the picture if necessary and returns its OpenGL name.
  virtual unsigned Use();

 protected:
  Texture(int width, int height) : width(width), height(height) {}
  CardTexture onCard;
  int width, height;
  MemoryShare memory{MemoryFor::Pictures};

 private:
  void Send();
  void Configure() const;
  void CountMemory();

  Picture pixels;
  const Access access = Access::CardOnly;
  const Content content = Content::Colors;
  Wrap wrap = Wrap::Clamp;
  Filter filter = Filter::Mipmaps;
  bool changed = true, reconfigured = true;
};
