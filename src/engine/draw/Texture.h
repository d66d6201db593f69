#pragma once
#include <string>

#include "engine/device/MemoryInUse.h"
#include "engine/draw/CardName.h"
#include "engine/draw/Picture.h"
#include "engine/object/Object.h"

// A picture on the graphics card. It gets there when it is first drawn, so that one can be made without a display.
class Texture : public Object {
 public:
  enum class Wrap { Clamp, Repeat };
  enum class Filter { Point, Smooth, Mipmaps };
  enum class Access { CardOnly, Readable };  // readable ones keep their pixels in memory, too
  enum class Content { Colors, Data };       // data reaches a shader as it is, its fourth channel isn't alpha

  explicit Texture(Picture picture, Access access = Access::CardOnly, Content content = Content::Colors);
  ~Texture() override;

  std::string name;  // of the file that it came from, where somebody looks for it by that

  int Width() const { return width; }
  int Height() const { return height; }
  void SetWrap(Wrap to);
  void SetFilter(Filter to);  // smooth with mipmaps unless set

  const Picture* Pixels() const;    // absent on one that isn't readable
  Picture ReadBack();               // from the card, where it isn't readable
  void SetPixels(Picture picture);  // of any size

  // Frees both memories now. Whoever still refers to it finds it gone.
  void Release();

  virtual bool IsSettled() const;  // the card shows it as it is, and so it stays until it is changed
  // For drawing: the card's name of it, sent there when it has to be.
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
