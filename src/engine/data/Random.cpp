#include "engine/data/Random.h"

#include <openssl/rand.h>
#include <random>
#include <stdexcept>

#include "engine/object/ProcessWide.h"

static ProcessWide<std::mt19937> generator{std::mt19937(std::random_device()())};

namespace Random {
void Seed(std::uint32_t seed) { generator->seed(seed); }
std::int32_t Range(std::int32_t first, std::int32_t behind) {
  return behind <= first ? first : std::uniform_int_distribution(first, behind - 1)(*generator);
}
float Range(float least, float most) { return least + float(Value()) * (most - least); }
double Value() { return double((*generator)()) / double(std::mt19937::max()); }

std::string SecureBytes(std::size_t count) {
  std::string bytes(count, '\0');
  if (RAND_bytes(reinterpret_cast<unsigned char*>(bytes.data()), int(count)) != 1) {
    throw std::runtime_error("this system has no secure random source");
  }
  return bytes;
}
}  // namespace Random
