#include "ui/images/planets/DrawPlanet.h"

#include "ui/images/planets/Noise.h"

namespace zorna {
namespace {

using Ground = PlanetClass::Ground;

const Vector kLight = Normal({-0.62F, 0.46F, 0.64F});
constexpr Vector kSunset{1.0F, 0.62F, 0.36F};
constexpr Vector kSnow{0.86F, 0.91F, 0.96F};
constexpr Vector kGlow{1.0F, 0.36F, 0.08F};
/// The colour of the night: as dark as the space behind, not darker.
constexpr Vector kNight{0.0006F, 0.0014F, 0.0040F};
constexpr Vector kCityLight{1.0F, 0.72F, 0.36F};
/// Pictures smaller than this are drawn twice as large and then made smaller, which keeps their details calm.
constexpr int kSmallSide = 200;
/// How far the clouds' shadows fall, as a part of the radius.
constexpr float kShadowLength = 0.022F;

/// A number from 0 to 1 that a seed always gives for the same question.
float Chance(std::uint32_t seed, std::uint32_t question) {
    std::uint32_t hash = (seed + question * 0x9E3779B9U) * 0x85EBCA6BU;
    hash = (hash ^ (hash >> 13)) * 0xC2B2AE35U;
    return static_cast<float>((hash ^ (hash >> 16)) & 0xFFFFU) / 65535.0F;
}

int ShadowOf(int side) { return std::max(1, static_cast<int>(kShadowLength * static_cast<float>(side) / 2)); }

/// The part of a picture's row where the planet is, with the neighbours that its light and shadows look at.
struct Row {
    int First;
    int Last;
    /// How many places the rows above this one have.
    std::size_t Above;
    std::size_t End() const { return Above + static_cast<std::size_t>(Last - First + 1); }
};

std::vector<Row> RowsOf(int side) {
    const float middle = static_cast<float>(side) / 2;
    const float reach = kPlanetRadius * middle + 1.5F * static_cast<float>(ShadowOf(side) + 1);
    std::vector<Row> rows;
    for (int row = 0; row < side; ++row) {
        const float y = static_cast<float>(row) + 0.5F - middle;
        const float half = std::sqrt(std::max(0.0F, reach * reach - y * y));
        const int first = std::clamp(static_cast<int>(middle - half), 0, (side - 1) / 2);
        rows.push_back({first, side - 1 - first, rows.empty() ? 0 : rows.back().End()});
    }
    return rows;
}

/// The picture's pixels as places on the planet, and what lies there.
class Globe {
public:
    Globe(const PlanetLook& look, int side)
        : m_look(look)
        , m_class(*look.Class)
        , m_side(side)
        , m_tint(Mix(m_class.Cooler, m_class.Warmer, Chance(look.Seed, 3)))
        , m_rows(RowsOf(side))
        , m_places(m_rows.back().End()) {
        Turn();
    }

    bool Shape(const std::stop_token& stop);
    /// The colour of a pixel, and how much of it covers what is behind.
    std::pair<Vector, float> Pixel(int column, int row) const;

private:
    float At(int pixel) const {
        return (2 * (static_cast<float>(pixel) + 0.5F) / static_cast<float>(m_side) - 1) / kPlanetRadius;
    }
    std::size_t Index(int column, int row) const {
        const Row& places = m_rows[static_cast<std::size_t>(std::clamp(row, 0, m_side - 1))];
        return places.Above + static_cast<std::size_t>(std::clamp(column, places.First, places.Last) - places.First);
    }
    void Turn();
    Points Banded() const;

    float Height(int column, int row) const { return 0.5F + 1.1F * m_heights[Index(column, row)]; }
    float Cover(int column, int row) const;
    Vector Uneven(Vector normal, int column, int row) const;
    Vector GroundColor(float height) const;
    Vector Surface(int column, int row, float height, float& shine) const;
    std::pair<Vector, float> Shine(float x, float y, float distance) const;
    Vector Lit(Vector normal, int column, int row) const;

    const PlanetLook& m_look;
    const PlanetClass& m_class;
    int m_side;
    Vector m_tint;
    std::vector<Row> m_rows;
    Points m_places;
    Field m_heights;
    Field m_details;
    Field m_clouds;
    Field m_cities;
};

/// Turns the picture's pixels into places on the planet. Those beside it count as its edge, so that every pixel has
/// neighbours.
void Globe::Turn() {
    const float turn = 6.283F * Chance(m_look.Seed, 1);
    const float tilt = 0.5F * (Chance(m_look.Seed, 2) - 0.5F);
    for (int row = 0; row < m_side; ++row) {
        const auto [first, last, above] = m_rows[static_cast<std::size_t>(row)];
        for (int column = first; column <= last; ++column) {
            Vector place{At(column), -At(row), 0};
            const float distance = place.X * place.X + place.Y * place.Y;
            place = distance < 1 ? Vector{place.X, place.Y, std::sqrt(1 - distance)} : Normal(place);
            const float y = place.Y * std::cos(tilt) - place.X * std::sin(tilt);
            const float x = place.X * std::cos(tilt) + place.Y * std::sin(tilt);
            const std::size_t i = above + static_cast<std::size_t>(column - first);
            m_places.X[i] = x * std::cos(turn) + place.Z * std::sin(turn);
            m_places.Y[i] = y;
            m_places.Z[i] = place.Z * std::cos(turn) - x * std::sin(turn);
        }
    }
}

/// The places as winds have pulled them into bands along the equator.
Points Globe::Banded() const {
    Points bands = Warped(m_places, {3.2F, 4, m_look.Seed + 20}, 0.16F);
    for (std::size_t i = 0; i < bands.Count(); ++i) {
        bands.X[i] *= 0.35F;
        bands.Y[i] *= 4.2F;
        bands.Z[i] *= 0.35F;
    }
    return bands;
}

bool Globe::Shape(const std::stop_token& stop) {
    const std::uint32_t seed = m_look.Seed;
    if (m_class.Surface == Ground::Gas) {
        m_heights = Noise(Banded(), {1, 5, seed});
    } else {
        const float swirl = m_class.Surface == Ground::Cratered ? 0.15F : 0.32F;
        m_heights = Noise(Warped(m_places, {1.9F, 3, seed + 10}, swirl), {1.6F, 8, seed});
    }
    if (stop.stop_requested()) {
        return false;
    }
    m_details = Noise(m_places, {7, 4, seed + 30});
    if (m_class.Surface == Ground::Cratered) {
        std::ranges::transform(m_heights, m_heights.begin(), [](float height) { return 0.45F * height; });
        for (const float scale : {1.6F, 3.1F, 6.7F, 13.9F}) {
            const Field craters = Craters(m_places, scale, seed + static_cast<std::uint32_t>(scale));
            std::ranges::transform(m_heights, craters, m_heights.begin(),
                [](float height, float crater) { return height + 0.9F * crater; });
        }
    }
    if (m_class.HasCities) {
        m_cities = Noise(m_places, {64, 2, seed + 60});
    }
    if (m_class.Clouds > 0 && !stop.stop_requested()) {
        m_clouds = Noise(Warped(m_places, {2.1F, 4, seed + 40}, 0.5F), {2.2F, 7, seed + 50});
    }
    return !stop.stop_requested();
}

float Globe::Cover(int column, int row) const {
    if (m_clouds.empty()) {
        return 0;
    }
    const float clear = 0.34F - 0.62F * m_class.Clouds;
    return Step(clear, clear + 0.30F, m_clouds[Index(column, row)]);
}

/// The direction in which the ground looks, mountains and craters included.
Vector Globe::Uneven(Vector normal, int column, int row) const {
    const float across = m_heights[Index(column + 1, row)] - m_heights[Index(column - 1, row)];
    const float along = m_heights[Index(column, row - 1)] - m_heights[Index(column, row + 1)];
    const float steepness = 0.02F * m_class.Relief * static_cast<float>(m_side) * normal.Z;
    return Normal(normal + Vector{-across, -along, 0} * steepness);
}

Vector Globe::GroundColor(float height) const {
    const float step = std::clamp(height, 0.0F, 0.999F) * 3;
    const auto lower = static_cast<std::size_t>(step);
    return Mix(m_class.Heights[lower], m_class.Heights[lower + 1], step - static_cast<float>(lower));
}

Vector Globe::Surface(int column, int row, float height, float& shine) const {
    const std::size_t i = Index(column, row);
    const float detail = m_details[i];
    const float latitude = std::fabs(m_places.Y[i]);
    const float ice = Step(m_class.Ice - 0.04F, m_class.Ice + 0.06F, latitude + 0.16F * detail + 0.05F * m_heights[i]);
    if (height < m_class.Sea) {
        const Vector water = Mix(m_class.Deep, m_class.Shallow, Step(m_class.Sea - 0.16F, m_class.Sea, height));
        shine = 1 - ice;
        return Mix(water, kSnow, ice * 0.92F);
    }
    const float above = (height - m_class.Sea) / (1 - m_class.Sea);
    const float dry = m_class.Sea > 0 ? 1.5F : 1.0F;
    return Mix(GroundColor(above * dry + m_class.Patches * detail) * m_tint, kSnow, ice);
}

Vector Globe::Lit(Vector normal, int column, int row) const {
    const float height = Height(column, row);
    const bool isSea = height < m_class.Sea;
    const float day = Dot(normal, kLight);
    const float ground = Dot(isSea ? normal : Uneven(normal, column, row), kLight);
    float shine = 0;
    Vector color = Surface(column, row, height, shine);

    const int shadow = ShadowOf(m_side);
    const float shade = Cover(column - shadow, row - shadow);
    const float cover = Cover(column, row);
    // The edge of the night is soft where there is air.
    const float dusk = 0.10F * m_class.Haze;
    const float light = Step(-dusk, 0.95F, ground) * Step(-dusk - 0.06F, dusk + 0.10F, day);
    color = color * (light * (1 - 0.45F * shade));
    const float gleam = std::pow(std::max(0.0F, Dot(normal, Normal(kLight + Vector{0, 0, 1}))), 90.0F);
    color = color + Vector{1, 0.92F, 0.80F} * (0.30F * gleam * shine);
    const float cloudLight =
        Step(-dusk, 0.95F, day + 0.5F * (m_clouds.empty() ? 0 : m_clouds[Index(column, row)]) * (1 - day));
    color = Mix(color, m_class.CloudColor * cloudLight, cover * 0.94F);
    color = color * Mix(kSunset, {1, 1, 1}, m_class.Haze > 0 ? Step(-0.05F, 0.42F, day) : 1);

    const float clear = 1 - cover;
    const std::size_t i = Index(column, row);
    if (m_class.Surface == Ground::Molten) {
        const float hot = 0.05F + 0.10F * std::max(0.0F, m_details[i]);
        const float crack = 1 - Step(0.0F, hot, std::fabs(m_heights[i] + 0.25F * m_details[i]));
        color = color + kGlow * (crack * crack * 1.3F * clear);
    } else if (m_class.HasCities && !isSea) {
        const float night = Step(0.02F, -0.14F, day);
        const float city = Step(0.20F, 0.34F, m_cities[i]) * Step(0.0F, 0.12F, m_details[i]);
        color = color + kCityLight * (0.36F * night * city * clear);
    }
    return color + kNight;
}

/// What the air shows beside the planet.
std::pair<Vector, float> Globe::Shine(float x, float y, float distance) const {
    const float height = (distance - 1) / (1 / kPlanetRadius - 1);
    const float day = Step(-0.45F, 0.9F, Dot(Normal({x, y, 0.25F}), kLight));
    const float strength = std::exp(-5.0F * std::max(0.0F, height)) * (1 - Step(0.55F, 1.0F, height));
    return {m_class.Air, std::min(1.0F, 0.62F * m_class.Haze * day * strength)};
}

std::pair<Vector, float> Globe::Pixel(int column, int row) const {
    const float x = At(column), y = -At(row);
    const float distance = std::sqrt(x * x + y * y);
    const float edge = 2 / (kPlanetRadius * static_cast<float>(m_side));
    const float inside = 1 - Step(1 - edge, 1 + edge, distance);
    const auto [air, glow] = Shine(x, y, distance);
    if (inside == 0) {
        return {air, glow};
    }
    const float depth = std::sqrt(std::max(0.0F, 1 - distance * distance));
    const Vector normal = Normal({x, y, depth});
    Vector color = Lit(normal, column, row);
    const float rim = std::pow(1 - depth, 2.4F);
    const float day = Dot(normal, kLight);
    color = color + m_class.Air * (m_class.Haze * (0.035F + 0.75F * rim) * Step(-0.28F, 0.6F, day));
    const float whole = inside + (1 - inside) * glow;
    return {Mix(air, color, inside / whole), whole};
}

int Tone(float light) {
    // Bright light is softened, so that bright places keep their details.
    const float soft = 1 - std::exp(-1.9F * std::max(0.0F, light));
    return static_cast<int>(std::lround(255 * std::pow(soft, 1 / 2.0F)));
}

}  // namespace

QImage DrawPlanet(const PlanetLook& look, int side, const std::stop_token& stop) {
    const int drawn = side < kSmallSide ? side * 2 : side;
    Globe globe(look, drawn);
    if (!globe.Shape(stop)) {
        return {};
    }
    QImage image(drawn, drawn, QImage::Format_ARGB32);
    for (int row = 0; row < drawn && !stop.stop_requested(); ++row) {
        auto* const line = reinterpret_cast<QRgb*>(image.scanLine(row));
        for (int column = 0; column < drawn; ++column) {
            const auto [color, cover] = globe.Pixel(column, row);
            line[column] =
                qRgba(Tone(color.X), Tone(color.Y), Tone(color.Z), static_cast<int>(std::lround(255 * cover)));
        }
    }
    image.convertTo(QImage::Format_ARGB32_Premultiplied);
    return drawn == side ? image : image.scaled(side, side, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
}

}  // namespace zorna
