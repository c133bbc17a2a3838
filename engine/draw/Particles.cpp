/*
 * Simulates small pictures that are thrown out, pulled by gravity and faded from one size and
 * colour to another. create() reads the settings from a property list into a Cloud and adds the
 * picture. After that update() ages, moves, removes and emits particles, and draw() works out each
 * one's look from its age alone.
 */
#include "draw/Particles.h"

#include <algorithm>
#include <cmath>
#include <random>
#include <set>
#include <vector>

#include "base/Complain.h"
#include "draw/Renderer.h"
#include "draw/Texture.h"
#include "files/Files.h"
#include "files/PropertyList.h"

namespace {
struct Particle {
    Point place, speed;
    float age, life;
};

using Tint = std::vector<float>;  // red, green, blue, alpha

// Around a middle value, by at most the spread.
float around(float middle, float spread) {
    // One generator with a fixed seed serves all clouds. The distribution needs its lower bound
    // not above the upper, so spreads must not be negative; the Cloud takes their absolute values.
    static std::minstd_rand random(1);
    return middle + std::uniform_real_distribution<float>(-spread, spread)(random);
}
}  // namespace

// The settings of one file, and the particles alive now. Members are initialised in the order of
// their declaration, so startSize has to stay before endSize, which falls back on it, and life
// before perSecond.
struct Particles::Cloud {
    explicit Cloud(const Property& list)
        : most(std::clamp(int(list["maxParticles"].number(100)), 1, 2000)),
          duration(list["duration"].number(-1)),
          life(std::max(0.01f, list["life"].number(1))),
          lifeSpread(std::abs(list["lifeSpread"].number())),
          angle(list["angle"].number(90)),
          angleSpread(std::abs(list["angleSpread"].number())),
          speed(list["speed"].number()),
          speedSpread(std::abs(list["speedSpread"].number())),
          startSize(list["startSize"].number(16)),
          endSize(list["endSize"].number(startSize)),
          gravity(list["gravityX"].number(), list["gravityY"].number()),
          startColour(list["startColour"].numbers(4)),
          endColour(list["endColour"].numbers(4)),
          blend(list["blend"].text == "add" ? Blend::Add : Blend::Normal) {
        auto by = list["spread"].numbers(2);
        spread = {std::abs(by[0]), std::abs(by[1])};
        // A short burst sends all of them, a stream as many as can be alive at once.
        perSecond = float(most) / (duration >= 0 ? std::clamp(duration, 0.01f, life) : life);
    }

    void emit() {
        float direction = around(angle, angleSpread) * float(M_PI) / 180, pace = around(speed, speedSpread);
        alive.push_back({{around(0, spread.x), around(0, spread.y)},
                         Point(std::cos(direction), std::sin(direction)) * pace,
                         0,
                         std::max(0.01f, around(life, lifeSpread))});
    }

    // A negative duration never ends. One of 0 counts as 0.01 seconds, so that the first update
    // still emits.
    bool isEmitting() const { return duration < 0 || passed < std::max(duration, 0.01f); }

    // Set by create() after construction; draw() relies on it being there.
    RefPtr<Texture> texture;
    int most;
    float duration, life, lifeSpread, angle, angleSpread, speed, speedSpread, startSize, endSize, perSecond;
    Point gravity, spread;
    Tint startColour, endColour;
    Blend blend;

    std::vector<Particle> alive;
    // The seconds spent emitting, and the particles owed, with the fraction carried over to the
    // next update.
    float passed = 0, due = 0;
};

Particles::Particles(std::unique_ptr<Cloud> cloud) : cloud_(std::move(cloud)) {
    scheduleUpdate();
}
// Defined here, where Cloud is complete, because the unique_ptr has to delete it.
Particles::~Particles() = default;

Particles* Particles::create(const std::string& name) {
    auto bytes = files::read(name);
    auto list = bytes ? readPropertyList(*bytes) : std::nullopt;
    if (!list || list->entries.empty()) {
        // Each name is reported once, however often it is asked for.
        static std::set<std::string> told;
        if (told.insert(name).second)
            complain("Particles \"%s\" %s.", name.c_str(), bytes ? "cannot be read" : "are missing");
        return nullptr;
    }
    auto cloud = std::make_unique<Cloud>(*list);
    // The picture lies beside the file.
    size_t slash = name.rfind('/');
    cloud->texture =
        textures::load(name.substr(0, slash == std::string::npos ? 0 : slash + 1) + (*list)["texture"].text);
    if (!cloud->texture) return nullptr;
    return autoreleased(new Particles(std::move(cloud)));
}

int Particles::getCount() const {
    return int(cloud_->alive.size());
}

void Particles::update(float dt) {
    Cloud& cloud = *cloud_;
    // The old ones move and die before new ones come, so the dead free their places and a new
    // particle is first drawn where it started.
    for (auto& particle : cloud.alive) {
        particle.age += dt;
        particle.speed = particle.speed + cloud.gravity * dt;
        particle.place = particle.place + particle.speed * dt;
    }
    std::erase_if(cloud.alive, [](const Particle& particle) { return particle.age >= particle.life; });

    if (cloud.isEmitting()) {
        cloud.passed += dt;
        // At 50 per second and 60 updates per second, 0.83 is owed after the first update and 1.67
        // after the second, which emits one. What is owed is also paid off when the cloud is full,
        // so no backlog bursts out later.
        cloud.due = std::min(cloud.due + cloud.perSecond * dt, float(cloud.most));
        for (; cloud.due >= 1; --cloud.due)
            if (getCount() < cloud.most) cloud.emit();
    }
}

void Particles::draw(Renderer& renderer) {
    const Rect part({}, cloud_->texture->getSize());
    const Colour own = drawnTint();
    for (const auto& particle : cloud_->alive) {
        float share = particle.age / particle.life;
        // A channel from 255 to 55 is 155 at half of the life; under a node tint of 128 it becomes
        // 77.
        auto mix = [&](int i, int tint) {
            float value = cloud_->startColour[i] + (cloud_->endColour[i] - cloud_->startColour[i]) * share;
            return int(std::clamp(value, 0.0f, 255.0f) * float(tint) / 255);
        };
        // Held at 0, since a negative size would mirror the picture.
        float size = std::max(0.0f, cloud_->startSize + (cloud_->endSize - cloud_->startSize) * share);
        renderer.quad(cloud_->texture, part, {particle.place.x - size / 2, particle.place.y - size / 2, size, size},
                      drawnAt(), Colour(mix(0, own.r), mix(1, own.g), mix(2, own.b), mix(3, own.a)), cloud_->blend);
    }
}
