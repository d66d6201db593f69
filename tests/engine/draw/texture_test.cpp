#include "engine/draw/Texture.h"

#include <epoxy/gl.h>
#include <gtest/gtest.h>
#include <random>

#include "engine/draw/Graphics.h"

// Our mipmaps must look like those that the graphics card would generate.
TEST(Texture, MipmapsMatchThoseOfTheGraphicsCard) {
  const Graphics graphics({"", 16, 16, true});
  std::mt19937 chance(7);
  for (const auto [width, height] : {std::pair(64, 32), {37, 21}, {5, 1}, {1, 9}}) {
    Picture noise(width, height);
    for (int i = 0; i < width * height; ++i) noise.Data()[i] = std::uint32_t(chance()) | 0xFF000000;
    Texture texture(std::move(noise));
    glBindTexture(GL_TEXTURE_2D, texture.Use());
    const auto levels = [] {
      std::vector<std::uint8_t> all;
      for (int level = 1, size = 1; size > 0; ++level) {
        GLint wide = 0, high = 0;
        glGetTexLevelParameteriv(GL_TEXTURE_2D, level, GL_TEXTURE_WIDTH, &wide);
        glGetTexLevelParameteriv(GL_TEXTURE_2D, level, GL_TEXTURE_HEIGHT, &high);
        size = wide * high * 4;
        const std::size_t before = all.size();
        all.resize(before + std::size_t(size));
        if (size > 0) glGetTexImage(GL_TEXTURE_2D, level, GL_RGBA, GL_UNSIGNED_BYTE, all.data() + before);
      }
      return all;
    };
    const auto ours = levels();
    glGenerateMipmap(GL_TEXTURE_2D);
    const auto theirs = levels();
    ASSERT_EQ(ours.size(), theirs.size()) << width << " x " << height;
    int largest = 0;
    for (std::size_t i = 0; i < ours.size(); ++i) largest = std::max(largest, std::abs(ours[i] - theirs[i]));
    EXPECT_LE(largest, 2) << width << " x " << height;
  }
}
