#pragma once
#include <future>
#include <optional>
#include <stdexcept>
#include <string>

#include "engine/draw/Picture.h"
#include "engine/object/Object.h"
#include "play/world/CoverageDef.h"
#include "play/world/camera/depth/DepthMap.h"

class Texture;
class WWWWrapper;

class CoverageLoaderException : public std::runtime_error {
 public:
  explicit CoverageLoaderException(const std::string& message, std::string cause = {})
      : std::runtime_error(message), cause(std::move(cause)) {}
  std::string cause;
};

// One of the two files of a view, on its way from bytes to a texture. A worker decodes it. The bytes stay, so that
// another texture can be made when the first was given away.
class CoverageFile {
 public:
  enum class Kind { Image, Depth };
  explicit CoverageFile(Kind kind) : kind(kind) {}

  void Start(const std::string& url);           // downloads it unless it is here, and has a texture made
  void Adopt(const Ref<WWWWrapper>& download);  // the same with somebody else's download
  bool Advance();                               // true when it did something that takes a part of the frame
  bool IsBusy() const { return isTextureWanted; }
  bool IsDone() const;        // whether it went well or not
  std::string Error() const;  // of the download; empty: none

  // Both throw CoverageLoaderException. Where no worker has made the texture yet, the frame has to wait for it.
  void MakeTexture();
  Ref<Texture> TakeTexture();

  const DepthMap& Depths() const { return depths; }  // of a depth file, once it is decoded

  void Dispose();

 private:
  void StartDecoding();
  void FinishDecoding();

  const Kind kind;
  Ref<WWWWrapper> www;
  std::future<Picture> decoding;
  Ref<Texture> texture;
  DepthMap depths;
  bool isTextureWanted = false;
  std::optional<std::string> damage;  // why the bytes make no texture
};

// The picture and the depth file of one view.
class CoverageLoader final : public Object {
 public:
  explicit CoverageLoader(CoverageDef coverageDef);
  ~CoverageLoader() override;

  const CoverageDef coverageDef;
  CoverageFile image{CoverageFile::Kind::Image}, depth{CoverageFile::Kind::Depth};
  double lastActivated = 0;  // 0: never shown

  // Gets ready to be shown: downloads what is missing, with one try at one address, and has the textures made.
  void StartLoading();
  bool IsDone() const { return image.IsDone() && depth.IsDone(); }  // showing it would not hold the frame up
  bool KeepWaiting() const { return image.IsBusy() || depth.IsBusy(); }
  std::string Error() const;  // empty: none
  bool CanActivate();
  bool HasTreeBefore(const Vector3& point) const;  // or anything else that is painted; false until it has come
  void Dispose();

 private:
  void Advance();
};
