#include "engine/draw/Picture.h"

#include <gtest/gtest.h>
#include <random>
#include <sanitizer/lsan_interface.h>

static Picture Pattern(int width, int height) {
  Picture picture(width, height);
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) picture.Set(x, y, Color::FromBytes(x * 20, y * 20, 100, x == 0 ? 90 : 255));
  }
  return picture;
}

TEST(Picture, CanBeSavedAndLoadedAsPngAndJpeg) {
  const Picture picture = Pattern(7, 5);
  const std::vector<std::byte> png = picture.EncodePng();
  EXPECT_EQ(Picture::Decode(png), picture);
  EXPECT_EQ(Picture::Decode(picture.EncodePng(Picture::Alpha::Drop)).At(0, 0).a, 1);

  const Picture large = Picture(64, 48, Color::FromBytes(200, 100, 50));
  const Picture jpeg = Picture::Decode(large.EncodeJpeg());
  ASSERT_EQ(jpeg.Width(), 64);
  ASSERT_EQ(jpeg.Height(), 48);
  EXPECT_NEAR(jpeg.At(30, 20).r, large.At(30, 20).r, 0.02f);
}

TEST(Picture, RefusesWhatItCannotRead) {
  std::vector<std::byte> png = Pattern(7, 5).EncodePng();
  EXPECT_TRUE(Picture::Decode(std::span(png).first(40)).IsEmpty());
  EXPECT_TRUE(Picture::Decode("").IsEmpty());
  EXPECT_TRUE(Picture::Decode("GIF89a and so on").IsEmpty());
  png[18] = std::byte(0xff);  // 65,287 wide
  EXPECT_TRUE(Picture::Decode(png).IsEmpty());
  EXPECT_THROW(Picture(0, 5), std::invalid_argument);
  EXPECT_TRUE(Picture::FromBytes(2, 2, 3, std::span(png).first(11)).IsEmpty());

#if __has_feature(address_sanitizer)
  const __lsan::ScopedDisabler decoders;  // some decoders leak memory on a damaged JPEG
#endif
  testing::internal::CaptureStderr();  // the decoders write warnings there
  std::mt19937 random(1);              // damaged files may give any picture or none, but must not crash
  for (const std::vector<std::byte>& file : {Pattern(30, 20).EncodePng(), Pattern(30, 20).EncodeJpeg()}) {
    for (int i = 0; i < 200; ++i) {
      std::vector<std::byte> damaged = file;
      for (int k = 0; k < 3; ++k) damaged[random() % damaged.size()] = std::byte(random());
      const Picture read = Picture::Decode(damaged);
      EXPECT_LE(read.Width(), Picture::MaxSide);
    }
  }
  testing::internal::GetCapturedStderr();
}

TEST(Picture, SamplesBetweenPixels) {
  Picture picture(2, 1);
  picture.Set(0, 0, colors::Black);
  picture.Set(1, 0, colors::White);
  EXPECT_FLOAT_EQ(picture.Sample(0.5f, 0.5f).r, 0.5f);
  EXPECT_FLOAT_EQ(picture.Sample(0, 0).r, 0);
  EXPECT_FLOAT_EQ(picture.Sample(1, 1).r, 1);

  Picture lines(64, 64);  // thin black and white lines must become grey in a smaller picture
  for (int y = 0; y < 64; ++y) {
    for (int x = 0; x < 64; ++x) lines.Set(x, y, x % 2 ? colors::White : colors::Black);
  }
  EXPECT_NEAR(lines.Resampled(8, 8).At(4, 4).r, 0.5f, 0.02f);
  EXPECT_EQ(Pattern(7, 5).Cut(5, 3, 4, 4).At(1, 1), Pattern(7, 5).At(6, 4));
  EXPECT_EQ(Pattern(7, 5).Cut(5, 3, 4, 4).At(3, 3), colors::None);
}
