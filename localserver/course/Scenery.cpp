/*
 * Finds the first thing that a ray meets, be it a tree or the ground. The constructor grows every
 * tree of the hole into a set of balls and files it in a grid of square cells. Trace then walks
 * along the ray, tests the trees of the cells it enters and compares its height with the ground.
 * The trees are kept as pointers into the hole's own list, so that list must outlive the scenery
 * unchanged.
 */
#include "course/Scenery.h"

#include "course/Noise.h"

namespace {

constexpr double kCell = 64;
constexpr double kMargin = 320;  // trees may stand this far outside the map

// Rounds down rather than towards 0, so that places beyond the margin get a negative index: 0
// gives 5 and -330 gives -1, not 0.
int CellIndex(double value) { return static_cast<int>(std::floor((value + kMargin) / kCell)); }

// Towards its edge a ball of leaves has more and more holes.
bool IsGap(Vec3 point, double facing) { return facing < 0.6 && Noise(point * 1.9, 31) > 0.15 + 1.2 * facing; }

}  // namespace

Scenery::Scenery(const Hole& hole) : hole(hole), ceiling(hole.highest + 1) {
  columns = CellIndex(hole.size.x + kMargin) + 1;
  rows = CellIndex(hole.size.y + kMargin) + 1;
  cells.resize(static_cast<std::size_t>(columns) * static_cast<std::size_t>(rows));
  trees.reserve(hole.trees.size());
  for (const auto& tree : hole.trees) {
    const Vec3 foot{tree.position.x, tree.position.y, hole.Height(tree.position)};
    // This sphere decides which cells hold the tree and which rays are tested at all, so a ball
    // that sticks out of it is hit only by rays that also cross the sphere.
    Add({&tree, foot + Vec3{0, 0, tree.height / 2}, tree.height * 0.58, Grow(tree, foot)});
  }
}

std::vector<Scenery::Ball> Scenery::Grow(const Tree& tree, Vec3 foot) {
  std::vector<Ball> balls;
  // Random by the tree's position, so that a tree looks the same in each picture. Two draws with
  // the same number give the same value.
  const auto random = [&](int what) {
    return Hash(static_cast<int>(tree.position.x * 8), static_cast<int>(tree.position.y * 8),
                static_cast<std::uint32_t>(what));
  };
  const auto at = [&](double angle, double out, double up) {
    return foot + Vec3{out * std::cos(angle), out * std::sin(angle), tree.height * up};
  };
  const double trunk = tree.height * 0.013 + 0.2;
  // A ball reaches its radius divided by its flatness up and down. The trunk thus runs from 4% of
  // the height below the foot to 44% above it.
  balls.push_back({at(0, 0, 0.2), trunk, trunk / (tree.height * 0.24), true});
  for (int bush = 0; bush < 2; ++bush)
    balls.push_back({at(9 * random(bush), 6 + 4 * random(5), 0), 2 + 3 * random(7 + bush), 1.2});
  if (tree.isPine) {
    constexpr int kTiers = 15;
    for (int i = 0; i < kTiers; ++i) {
      const double up = 0.12 + 0.84 * i / (kTiers - 1);
      const double radius = tree.radius * (1.02 - up) * (0.85 + 0.4 * random(10 + i));
      // Tiers lie 6% of the height apart and reach 6.2% up and down, so they overlap without gaps
      // between them.
      balls.push_back({at(9 * random(30 + i), 0.8 * random(50 + i), up), radius, radius / (tree.height * 0.062)});
    }
    return balls;
  }
  constexpr int kBalls = 24;
  for (int i = 0; i < kBalls; ++i) {
    const double up = 0.36 + 0.56 * random(10 + i);
    const double widest = std::sqrt(std::max(0.0, 1 - std::pow((up - 0.6) / 0.42, 2)));  // an egg on a trunk
    // The root spreads the balls evenly over the crown's width, where a plain random number would
    // crowd them at the trunk.
    const double out = tree.radius * 0.85 * widest * std::sqrt(random(40 + i));
    balls.push_back({at(i * 2.4 + 6 * random(9), out, up), tree.radius * (0.22 + 0.2 * random(70 + i)), 1.2});
  }
  return balls;
}

void Scenery::Add(Standing tree) {
  ceiling = std::max(ceiling, tree.centre.z + tree.radius);
  // Taken before the tree is appended below, when the size is still the index it will get.
  const auto index = static_cast<int>(trees.size());
  for (int row = CellIndex(tree.centre.y - tree.radius); row <= CellIndex(tree.centre.y + tree.radius); ++row) {
    for (int column = CellIndex(tree.centre.x - tree.radius); column <= CellIndex(tree.centre.x + tree.radius);
         ++column) {
      if (row < 0 || column < 0 || row >= rows || column >= columns) continue;
      cells[static_cast<std::size_t>(row * columns + column)].push_back(index);
    }
  }
  trees.push_back(std::move(tree));
}

// Outside the grid there are no trees to test, but Trace still follows the ground there.
const std::vector<int>* Scenery::CellAt(Vec3 point) const {
  const int column = CellIndex(point.x), row = CellIndex(point.y);
  if (column < 0 || row < 0 || column >= columns || row >= rows) return nullptr;
  return &cells[static_cast<std::size_t>(row * columns + column)];
}

void Scenery::Test(const Standing& tree, const Ray& ray, std::optional<Hit>& nearest) {
  const Vec3 toTree = tree.centre - ray.from;
  const double along = Dot(toTree, ray.direction);
  if (Dot(toTree, toTree) - along * along > tree.radius * tree.radius) return;
  for (const Ball& ball : tree.balls) {
    Vec3 offset = ray.from - ball.centre, direction = ray.direction;
    // Scaling both heights turns the flattened ball into a true sphere, while distances along the
    // ray stay the same.
    offset.z *= ball.flatness;
    direction.z *= ball.flatness;
    const double a = Dot(direction, direction), b = Dot(offset, direction);
    const double root = b * b - a * (Dot(offset, offset) - ball.radius * ball.radius);
    if (root <= 0) continue;
    const double distance = (-b - std::sqrt(root)) / a;
    // Nearer hits are dropped, among them those behind the start, so a ray that begins inside a
    // ball leaves it freely.
    if (distance < 0.5 || (nearest && nearest->distance < distance)) continue;
    const Vec3 outward = offset + direction * distance;
    const Vec3 normal = Unit(Vec3{outward.x, outward.y, outward.z * ball.flatness});
    // A ray through a gap misses the whole ball, as its far side is not tested.
    if (!ball.isTrunk && IsGap(ray.At(distance), -Dot(normal, ray.direction))) continue;
    nearest = Hit{distance, normal, tree.tree, ball.isTrunk};
  }
}

// Trees are tested by whole cells, so a tree hit may lie somewhat beyond `reach`.
std::optional<Hit> Scenery::Trace(const Ray& ray, double reach) const {
  std::optional<Hit> nearest;
  const std::vector<int>* last = nullptr;
  double distance = 0.02, before = 0;
  while (distance < reach && !(nearest && nearest->distance < distance)) {
    const Vec3 point = ray.At(distance);
    if (point.z > ceiling && ray.direction.z >= 0) break;
    const auto* cell = CellAt(point);
    if (cell && cell != last) {
      last = cell;
      for (const int tree : *cell) Test(trees[static_cast<std::size_t>(tree)], ray, nearest);
    }
    const double above = point.z - hole.Height({point.x, point.y});
    if (above < 0) {
      // The ray went underground within the last step. Ten halvings narrow the place to 1/1024 of
      // it, about 0.03 feet for a step of 25.6.
      double low = before, high = distance;
      for (int i = 0; i < 10; ++i) {
        const double middle = (low + high) / 2;
        const Vec3 at = ray.At(middle);
        (at.z < hole.Height({at.x, at.y}) ? high : low) = middle;
      }
      // A tree found earlier may still stand in front of the ground.
      if (!nearest || high < nearest->distance) {
        const Vec3 at = ray.At(high);
        nearest = Hit{high, hole.Normal({at.x, at.y})};
      }
      break;
    }
    before = distance;
    // Above the tree tops the ray falls to them at once. Below, no slope comes to meet it faster than this, and no cell
    // may be jumped over.
    const double free = above / (0.5 + std::abs(ray.direction.z));
    // Above the ceiling the ray must be falling here, since the check at the top ended all others,
    // so the division gives a positive step.
    const double step = point.z > ceiling ? (point.z - ceiling) / -ray.direction.z
                        : cell            ? std::min(free, kCell * 0.4)
                                          : free;
    // The least step keeps a ray that skims the ground from crawling: at 1000 feet it is 1.62
    // feet.
    distance += std::max(0.12 + distance * 0.0015, step);
  }
  return nearest;
}
